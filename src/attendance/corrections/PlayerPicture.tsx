import { StyleSheet } from 'react-native';

import { type AttendanceCorrectionRequest } from '@/core/api/records/attendance';
import { ProfileAvatar } from '@/ui/card/ProfileAvatar';
import { radius } from '@/ui/theme/theme';

export const PlayerPicture = ({ request, size }: { request: AttendanceCorrectionRequest; size: number }) => (
  <ProfileAvatar
    size={size}
    name={request.player_name}
    playerId={request.player_id}
    profileImageUrl={request.player_profile_image_url}
    containerStyle={styles.frame}
  />
);

const styles = StyleSheet.create({ frame: { borderRadius: radius.sm } });
