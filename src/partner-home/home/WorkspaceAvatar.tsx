import { StyleSheet } from 'react-native';

import { ProfileAvatar } from '@/ui/card/ProfileAvatar';
import { colors, radius } from '@/ui/theme/theme';

type WorkspaceAvatarProps = { name: string; imageUrl?: string | null; isCurrent?: boolean };

/** An academy's own picture on a square tile, else its initials. */
export const WorkspaceAvatar = ({ name, imageUrl, isCurrent }: WorkspaceAvatarProps) => (
  <ProfileAvatar
    name={name}
    nameless="KV"
    profileImageUrl={imageUrl}
    size={44}
    containerStyle={[styles.tile, isCurrent && styles.current]}
  />
);

const styles = StyleSheet.create({
  tile: { borderWidth: 1, borderColor: colors.border, borderRadius: radius.sm },
  current: { borderColor: colors.lime },
});
