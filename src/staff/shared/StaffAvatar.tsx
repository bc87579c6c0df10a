import { type ComponentProps } from 'react';

import { getInitials } from '@/ui/card/initials';
import { ProfileAvatar } from '@/ui/card/ProfileAvatar';

/** Who goes by one name has its first two letters. */
function staffInitials(name: string) {
  const [first = '', ...others] = name.trim().split(/\s+/);
  return others.length > 0 ? getInitials(name) : Array.from(first).slice(0, 2).join('').toUpperCase() || 'ST';
}

export const StaffAvatar = (props: Omit<ComponentProps<typeof ProfileAvatar>, 'initials'>) => (
  <ProfileAvatar {...props} initials={staffInitials(props.name)} />
);
