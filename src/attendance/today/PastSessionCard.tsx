import { StyleSheet, View } from 'react-native';

import { type PastAttendanceSession } from '@/core/api/records/attendance';
import { formatDate } from '@/core/calendar';
import { clockText } from '@/core/domain/batchTexts';
import { ItemRow } from '@/ui/card/ItemRow';
import { PressableCard } from '@/ui/card/PressableCard';
import { Icon } from '@/ui/text/Icon';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';
import { colors, radius, spacing } from '@/ui/theme/theme';

export function PastSessionCard({ session, onOpen }: { session: PastAttendanceSession; onOpen: () => void }) {
  const { batch_name, session_date, sport_type, starts_at, ends_at } = session;
  const { present_count, pending_correction_count, can_correct } = session;
  return (
    <PressableCard
      aria-label={`Open ${batch_name} attendance for ${formatDate(session_date, 'ddd, D MMM')}`}
      onPress={onOpen}
    >
      <ItemRow
        lead={
          <View style={styles.date}>
            <Text look="sectionTitle">{formatDate(session_date, 'DD')}</Text>
            <LabelText>{formatDate(session_date, 'MMM')}</LabelText>
          </View>
        }
        title={batch_name}
        note={
          <>
            {sport_type ? <LabelText>{sport_type}</LabelText> : null}
            <Text look="caption">
              {starts_at && ends_at
                ? `${clockText(starts_at)} - ${clockText(ends_at)}`.toLowerCase()
                : 'Time not recorded'}
            </Text>
            <View style={styles.counts}>
              <Text look="value" color={present_count > 0 ? 'lime' : 'muted'}>{`${present_count} present`}</Text>
              {pending_correction_count > 0 && (
                <Text look="value" color="warning">{`${pending_correction_count} pending`}</Text>
              )}
              {!can_correct && (
                <Text look="value" color="muted">
                  Read only
                </Text>
              )}
            </View>
          </>
        }
      >
        <Icon name="chevron-right" size={22} color={colors.muted} />
      </ItemRow>
    </PressableCard>
  );
}

const styles = StyleSheet.create({
  date: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    width: 52,
    minHeight: 58,
    borderRadius: radius.sm,
    backgroundColor: colors.surfaceMuted,
  },
  counts: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
});
