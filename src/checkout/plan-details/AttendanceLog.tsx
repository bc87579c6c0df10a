/*
 * Lists the first few attendance marks of a plan, with a card in their place when there are none
 * and a link to the full history when some are left out.
 */
import { StyleSheet, View } from 'react-native';

import { AttendanceRow } from '@/checkout/shared/AttendanceRow';
import { attendanceOf } from '@/checkout/shared/playerHistory';
import { type EnrollmentSummary, type PlayerHistory } from '@/core/api/records/playerHistory';
import { type Route } from '@/core/navigation/routes';
import { TextButton } from '@/ui/button/TextButton';
import { StateCard } from '@/ui/loading/StateCard';
import { HeadingText } from '@/ui/text/HeadingText';
import { spacing } from '@/ui/theme/theme';

/**
 * The parent builds fullHistory, since it knows the player and the way back.
 */
type AttendanceLogProps = { history: PlayerHistory; enrollment: EnrollmentSummary; fullHistory: Route };

/**
 * Both the cut and the link depend on this: 3 marks show without a link, 4 show three rows and the
 * link.
 */
const SHOWN = 3;

/** The newest sessions, and the way to the others. */
export function AttendanceLog({ history, enrollment, fullHistory }: AttendanceLogProps) {
  // The rows keep the order of attendanceOf, so cutting from the front relies on it to put the
  // newest first.
  const marks = attendanceOf(history, enrollment);
  return (
    <View style={styles.log}>
      <HeadingText look="sectionTitle">Attendance Log</HeadingText>
      {marks.slice(0, SHOWN).map((mark) => (
        <AttendanceRow
          key={mark.attendance_record_id}
          mark={mark}
          icon="tennis"
          tone={mark.status === 'present' ? 'accent' : 'danger'}
        />
      ))}
      {marks.length === 0 && (
        <StateCard
          icon="calendar-blank-outline"
          title="No attendance marked yet"
          body="Sessions will appear here after the academy marks attendance."
        />
      )}
      {marks.length > SHOWN && (
        <TextButton icon="chevron-down" href={fullHistory} style={styles.more}>
          VIEW FULL HISTORY
        </TextButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ log: { gap: spacing.md }, more: { alignSelf: 'center' } });
