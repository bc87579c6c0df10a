import { RefreshControl as PlatformRefreshControl, type RefreshControlProps } from 'react-native';

/** Notices the pull. The kit draws a wheel of its own, so the platform's stays out of sight. */
export function RefreshControl(props: RefreshControlProps) {
  return (
    <PlatformRefreshControl
      colors={['transparent']}
      progressBackgroundColor="transparent"
      progressViewOffset={-200}
      {...props}
    />
  );
}
