import { type ComponentProps } from 'react';

import { ProfileAvatar } from './ProfileAvatar';

type PlayerAvatarProps = Pick<ComponentProps<typeof ProfileAvatar>, 'size' | 'containerStyle'> & {
  /** Any record that names its player. */
  player: { player_id: string; player_name: string; player_profile_image_url: string | null };
};

export const PlayerAvatar = ({ player, ...look }: PlayerAvatarProps) => (
  <ProfileAvatar
    {...look}
    name={player.player_name}
    playerId={player.player_id}
    profileImageUrl={player.player_profile_image_url}
  />
);
