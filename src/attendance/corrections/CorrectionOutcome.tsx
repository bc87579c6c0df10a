import { type AttendanceCorrectionRequest } from '@/core/api/records/attendance';
import { Notice } from '@/ui/form/Notice';

/** What has become of a request, to the player who made it. */
export function CorrectionOutcome({ request }: { request: AttendanceCorrectionRequest }) {
  const { status, resolution_notes: notes } = request;
  switch (status) {
    case 'pending':
      return (
        <Notice tone="warning" icon="clock-outline" title="AWAITING ACADEMY REVIEW">
          The academy has not reviewed this request yet.
        </Notice>
      );
    case 'approved':
      return (
        <Notice icon="check-circle-outline" title="ACADEMY RESOLUTION">
          {notes || 'The academy approved this correction.'}
        </Notice>
      );
    case 'rejected':
      return (
        <Notice tone="danger" icon="close-circle-outline" title="ACADEMY RESOLUTION">
          {notes || 'The academy rejected this correction without an additional note.'}
        </Notice>
      );
    case 'cancelled':
      return (
        <Notice tone="neutral" icon="cancel">
          You withdrew this request before it was reviewed.
        </Notice>
      );
    default:
      return null;
  }
}
