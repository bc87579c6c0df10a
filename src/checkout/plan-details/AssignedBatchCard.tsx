/*
 * Shows the batch assigned to a plan as a row that links to that batch's screen, with its time as
 * a note when the schedule gives one.
 */
import { AssignedBatchRow } from '@/checkout/shared/AssignedBatchRow';
import { type EnrollmentSummary } from '@/core/api/records/playerHistory';
import { formatAssignedBatchTime } from '@/core/domain/weeklySchedule';
import { type Route } from '@/core/navigation/routes';
import { IconText } from '@/ui/text/IconText';

type AssignedBatchCardProps = { enrollment: EnrollmentSummary; from: Route };

/** Nothing for a plan without a batch of its own. */
export function AssignedBatchCard({ enrollment, from }: AssignedBatchCardProps) {
  const { academy_id, sport_type, assigned_batch_id: batchId, assigned_batch_name: name } = enrollment;
  // The link needs the id and the row needs the name, so either one missing or empty hides the
  // whole row.
  if (!batchId || !name) return null;
  // An empty time makes the note falsy, which leaves a row without the clock line.
  const time = formatAssignedBatchTime(enrollment.assigned_batch_schedule_summary);
  return (
    <AssignedBatchRow
      aria-label={`View ${name} batch details`}
      name={name}
      note={
        time && (
          <IconText icon="clock-outline" look="caption">
            {time}
          </IconText>
        )
      }
      href={{
        pathname: '/academy/[id]/batch/[batchId]',
        params: { id: academy_id, batchId, sport: sport_type, from },
      }}
    />
  );
}
