import { isSecondPress } from '@/platform/quickPress';
import { Button } from '@/ui/button/Button';
import { ResultStatus } from '@/ui/card/ResultStatus';

import { ResultPage } from './ResultPage';

type FailedCorrectionProps = { reason?: string; isSending: boolean; onRetry: () => void; onBack: () => void };

export const FailedCorrection = ({ reason, isSending, onRetry, onBack }: FailedCorrectionProps) => (
  <ResultPage
    title="REQUEST CORRECTION"
    actions={
      <>
        <Button icon="refresh" loading={isSending} loadingLabel="RETRYING..." onPress={onRetry}>
          RETRY SUBMISSION
        </Button>
        <Button tone="outline" disabled={isSending} onPress={() => !isSecondPress() && onBack()}>
          BACK TO FORM
        </Button>
      </>
    }
  >
    <ResultStatus isTitleColored icon="alert-circle-outline" color="danger" title="SUBMISSION FAILED">
      {reason ?? 'The request could not be submitted. Please try again.'}
    </ResultStatus>
  </ResultPage>
);
