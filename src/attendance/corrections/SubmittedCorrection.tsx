import { useRouter } from 'expo-router';

import { type AttendanceCorrectionRequest } from '@/core/api/records/attendance';
import { formatDate } from '@/core/calendar';
import { titleCase } from '@/core/format';
import { popToRoute } from '@/core/navigation/routeHelpers';
import { isSecondPress } from '@/platform/quickPress';
import { Button } from '@/ui/button/Button';
import { InfoList, InfoRow } from '@/ui/card/InfoRow';
import { ResultStatus } from '@/ui/card/ResultStatus';
import { SectionCard } from '@/ui/card/SectionCard';

import { issueText } from './correctionTexts';
import { ResultPage } from './ResultPage';

export function SubmittedCorrection({ request }: { request: AttendanceCorrectionRequest }) {
  const router = useRouter();
  return (
    <ResultPage
      title="REQUEST SUBMITTED"
      actions={
        <>
          <Button icon="arrow-right" onPress={() => !isSecondPress() && popToRoute(router, '/(player)/home')}>
            GO TO HOME
          </Button>
          <Button tone="outline" href={{ pathname: '/correction-requests', params: { playerId: request.player_id } }}>
            VIEW ALL REQUESTS
          </Button>
        </>
      }
    >
      <ResultStatus icon="check-circle-outline" color="lime" title="REQUEST SUBMITTED">
        Your attendance correction request has been received. The academy team will review it within 24 hours.
      </ResultStatus>
      <SectionCard icon="file-document-outline" title="REQUEST DETAILS">
        <InfoList>
          <InfoRow label="ISSUE CATEGORY" value={titleCase(issueText(request.issue_category))} />
          <InfoRow label="DATE OF SESSION" value={formatDate(request.session_date, 'DD/MM/YYYY')} />
          <InfoRow label="BATCH / ACADEMY" value={`${request.batch_name}\n${request.academy_name}`} />
        </InfoList>
      </SectionCard>
    </ResultPage>
  );
}
