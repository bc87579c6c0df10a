import { StyleSheet } from 'react-native';

import { type AttendanceCorrectionRequest } from '@/core/api/records/attendance';
import { PlayerAvatar } from '@/ui/card/PlayerAvatar';
import { radius } from '@/ui/theme/theme';

export const PlayerPicture = ({ request, size }: { request: AttendanceCorrectionRequest; size: number }) => (
  <PlayerAvatar size={size} player={request} containerStyle={styles.frame} />
);

const styles = StyleSheet.create({ frame: { borderRadius: radius.sm } });
