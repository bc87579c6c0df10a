import { formatMoment } from '@/academy-lifecycle/shared/formatMoment';
import { ApiError } from '@/core/api/client';
import { type ClosureRequest } from '@/core/api/records/academyClosure';
import { type AcademyMembership } from '@/core/api/records/staff';
import { useAction } from '@/core/data/useAction';
import { type Route } from '@/core/navigation/routes';
import { useSessionChange } from '@/core/navigation/useSessionChange';
import { isActive } from '@/core/session/buildSession';
import { openAcademy } from '@/core/session/openAcademy';
import { Button } from '@/ui/button/Button';
import { InfoList, InfoRow } from '@/ui/card/InfoRow';
import { SectionCard } from '@/ui/card/SectionCard';
import { StatusCard } from '@/ui/card/StatusCard';
import { LabelText } from '@/ui/text/LabelText';
import { Text } from '@/ui/text/Text';

import { endingOf, formatDay, statusTextsOf } from './closureTexts';

type ClosureOutcomeProps = {
  request: ClosureRequest;
  academyId: string;
  from: Route | undefined;
  onFailure: (reason: string) => void;
  goBack: () => void;
};

/** What has become of a closure. */
export function ClosureOutcome({ request, academyId, from, onFailure, goBack }: ClosureOutcomeProps) {
  const changeSession = useSessionChange();
  const { status, academy_name, outcome_reason, outcome_at } = request;
  const { icon, color, label } = statusTextsOf(request);
  const isCompleted = status === 'completed';
  const decider = request.completed_by_name ?? request.cancelled_by_name ?? request.reviewed_by_name;

  const renewal = useAction(
    () =>
      changeSession(async () => {
        const isOwner = (membership: AcademyMembership) =>
          membership.staff_role === 'academy_owner' && isActive(membership);
        if (!(await openAcademy(academyId, { isFit: isOwner }))) {
          throw new ApiError('Only the current academy owner can create another closure request.', 403);
        }
        return { pathname: '/academy-closure', params: { academyId, from } };
      }),
    {
      failure: 'Unable to prepare a new closure request.',
      onFailure,
    },
  );

  return (
    <>
      <StatusCard icon={icon} color={color} label={label} title={endingOf(request)?.title ?? ''}>
        {isCompleted
          ? 'Academy operations and staff access have ended. Required historical records remain retained.'
          : `${academy_name} remains active and can continue accepting business.`}
      </StatusCard>
      {outcome_reason ? (
        <SectionCard icon="message-alert-outline" title={status === 'rejected' ? 'Admin decision' : 'Outcome reason'}>
          <LabelText color={color}>REASON</LabelText>
          <Text look="cardText">{outcome_reason}</Text>
        </SectionCard>
      ) : null}
      <SectionCard icon="text-box-outline" title="Request record">
        <InfoList>
          <InfoRow label="Requested by" value={request.requested_by_name} />
          <InfoRow label="Requested on" value={formatMoment(request.requested_at)} />
          <InfoRow label="Last service date" value={formatDay(request.last_service_date)} />
          {decider && <InfoRow label={isCompleted ? 'Finalized by' : 'Closed by'} value={decider} />}
          {outcome_at && <InfoRow label="Decision date" value={formatMoment(outcome_at)} />}
          <InfoRow label="Original closure reason" value={request.reason} />
        </InfoList>
      </SectionCard>
      {!isCompleted && (
        <Button icon="file-refresh-outline" loading={renewal.isRunning} onPress={renewal.run}>
          CREATE NEW CLOSURE REQUEST
        </Button>
      )}
      <Button tone="ghost" icon="arrow-left" onPress={goBack}>
        RETURN TO ACADEMY
      </Button>
    </>
  );
}
