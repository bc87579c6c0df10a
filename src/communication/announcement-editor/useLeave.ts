import { useRouter } from 'expo-router';

import { navigateBack } from '@/core/navigation/routeHelpers';

/** By every way out of the editor one comes to the academy's announcements, when there is no screen to go back to. */
export function useLeave() {
  const router = useRouter();
  return () => navigateBack(router, undefined, '/partner-announcements');
}
