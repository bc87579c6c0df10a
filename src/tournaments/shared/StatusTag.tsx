import { StyleSheet, View } from 'react-native';

import { Tag, type TagTone } from '@/ui/card/Tag';
import { colors } from '@/ui/theme/theme';

import { type PlayerTournamentDisplayStatus } from './tournamentStatus';

const tones: Record<PlayerTournamentDisplayStatus['tone'], TagTone> = {
  success: 'lime',
  warning: 'warning',
  info: 'info',
  muted: 'neutral',
  danger: 'danger',
};

type StatusTagProps = { status: Pick<PlayerTournamentDisplayStatus, 'label' | 'tone'> };

/** Lies over a picture: most tones are too clear to be read there without a ground. */
export const StatusTag = ({ status: { label, tone } }: StatusTagProps) => (
  <View aria-label={`${label} tournament status`} style={styles.ground}>
    <Tag tone={tones[tone]} icon="circle-medium">
      {label}
    </Tag>
  </View>
);

const styles = StyleSheet.create({
  ground: { flexShrink: 1, borderRadius: 6, backgroundColor: colors.background },
});
