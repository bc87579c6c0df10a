import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { type ComponentProps } from 'react';

type IconProps = ComponentProps<typeof MaterialCommunityIcons>;

export type IconName = IconProps['name'];

/** An icon is never read out: a control that shows nothing else needs a label. */
export function Icon(props: IconProps) {
  return <MaterialCommunityIcons aria-hidden {...props} />;
}
