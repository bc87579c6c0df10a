import { type ComponentProps } from 'react';

import { getInitials } from '@/ui/card/initials';
import { ProfileAvatar } from '@/ui/card/ProfileAvatar';

/** Who goes by one name has its first two letters. */
function staffInitials(name: string) {
  const [first = '', ...others] = name.trim().split(/\s+/);
  return others.length > 0 ? getInitials(name) : Array.from(first).slice(0, 2).join('').toUpperCase() || 'ST';
}

type StaffAvatarProps = Omit<ComponentProps<typeof ProfileAvatar>, 'initials' | 'name'> & {
  /** A single nameless record must not take the whole list away. */
  name: string | null;
};

export const StaffAvatar = ({ name, ...props }: StaffAvatarProps) => (
  <ProfileAvatar {...props} name={name ?? ''} initials={staffInitials(name ?? '')} />
);
