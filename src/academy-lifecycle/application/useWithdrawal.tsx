import { academyApi } from '@/core/api/academyApi';
import { ApiError } from '@/core/api/client';
import { unlessDone } from '@/core/data/unlessDone';
import { useAction } from '@/core/data/useAction';
import { openAcademy } from '@/core/session/openAcademy';
import { useQuestion } from '@/ui/overlay/useQuestion';

/** Takes an application out of the review, once its owner has said so again. */
export function useWithdrawal(academyId: string, accessToken: string) {
  const { run, error } = useAction(
    async () => {
      const membership = await unlessDone(
        academyApi.withdrawApplication(academyId, accessToken).then(() => openAcademy(academyId)),
        async () => {
          const found = await openAcademy(academyId);
          return found?.onboarding_status === 'draft' ? found : undefined;
        },
      );
      if (!membership) throw new ApiError('The withdrawn application could not be refreshed.', 500);
    },
    { failure: 'Unable to withdraw the application. Please try again.' },
  );
  const { ask, element } = useQuestion(() => ({
    destructive: true,
    title: 'Withdraw application?',
    body: 'Admin review will stop. Your details will stay saved as a draft, so you can edit and submit the application again later.',
    confirmLabel: 'Withdraw',
    runningLabel: 'Withdrawing...',
    cancelLabel: 'Keep in review',
    onConfirm: run,
  }));
  return { ask, element, error };
}
