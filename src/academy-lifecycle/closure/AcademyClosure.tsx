import { useRouter } from 'expo-router';
import { useState } from 'react';

import { academyClosureApi } from '@/core/api/academyClosureApi';
import { ifFound } from '@/core/api/ifFound';
import { type ClosureRequest } from '@/core/api/records/academyClosure';
import { useLoad } from '@/core/data/useLoad';
import { openRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { useAuth } from '@/core/session/AuthProvider';
import { openAcademy } from '@/core/session/openAcademy';
import { Button } from '@/ui/button/Button';
import { FailureCard } from '@/ui/loading/FailureCard';
import { StateCard } from '@/ui/loading/StateCard';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { newClosureForm } from './closureForm';
import { ClosureOutcome } from './ClosureOutcome';
import { ClosureRequestForm } from './ClosureRequestForm';
import { endingOf } from './closureTexts';
import { WindDown } from './WindDown';

type AcademyClosureProps = {
  academyId: string;
  /** The one to show; else the one that is open. */
  closureRequestId: string | undefined;
  accessToken: string;
  isOwner: boolean;
  from: Route | undefined;
  goBack: () => void;
};

/** What has become of a closure stands without it: the session hears of it later. */
const takeUpStatus = (academyId: string) => openAcademy(academyId).catch(() => undefined);

export function AcademyClosure({
  academyId,
  closureRequestId,
  accessToken,
  isOwner,
  from,
  goBack,
}: AcademyClosureProps) {
  const router = useRouter();
  const alert = useTopAlert({ errorDuration: 6000 });
  const { session } = useAuth();
  /** Who calls a closure off, and thinks again, finds it as it was sent. */
  const [form, setForm] = useState(newClosureForm);
  const isClosing = isOwner && session?.academyOperationalStatus === 'closing';

  const readRequest = async (id: string, token: string, { wanted }: { wanted?: string }) => {
    const read = wanted ? academyClosureApi.getRequest(id, wanted, token) : academyClosureApi.getCurrent(id, token);
    const found: ClosureRequest | null = (await ifFound(read)) ?? null;
    // It was begun, called off or decided elsewhere, and the session doesn't know yet.
    const isOpen = found != null && !endingOf(found);
    if (isOwner && (isOpen || !found) && isOpen !== isClosing) await takeUpStatus(id);
    return found;
  };
  const preview = useLoad(academyClosureApi.getPreview, isOwner && [academyId, accessToken], {
    failure: 'Unable to check academy closure requirements.',
  });
  const request = useLoad(readRequest, [academyId, accessToken, { wanted: closureRequestId }], {
    failure: 'Unable to load the academy closure status.',
  });
  const reload = async () => {
    await Promise.all([preview.reload(), request.reload()]);
  };

  const held = request.data;
  const error = preview.error ?? request.error;
  const isLoading = preview.isLoading || request.isLoading;

  const body = () => {
    if (held && endingOf(held)) {
      return (
        <ClosureOutcome request={held} academyId={academyId} from={from} onFailure={alert.showError} goBack={goBack} />
      );
    }
    if (held) {
      return (
        <WindDown
          request={held}
          preview={preview.data}
          academyId={academyId}
          accessToken={accessToken}
          isOwner={isOwner}
          onReview={alert.hide}
          onFailure={alert.showError}
          onCancelled={async () => {
            await takeUpStatus(academyId);
            await reload();
          }}
        />
      );
    }
    if (preview.data && held !== undefined && !isClosing) {
      return (
        <ClosureRequestForm
          preview={preview.data}
          initial={form}
          academyId={academyId}
          accessToken={accessToken}
          onReview={alert.hide}
          onFailure={(reason) => {
            alert.showError(reason);
            // The answer may have got lost, or somebody else have begun.
            void request.reload();
          }}
          onRequested={async (begun, sent) => {
            setForm({ ...sent, password: '' });
            request.put(begun);
            await takeUpStatus(academyId);
          }}
        />
      );
    }
    if (isLoading) {
      return (
        <StateCard
          icon="progress-clock"
          title="Checking closure requirements"
          body="Kevrando is checking operations, commitments and financial records."
        />
      );
    }
    return error !== undefined && preview.data ? null : (
      <FailureCard
        title="Could not load closure details"
        reason={error ?? 'Pull down to try again.'}
        onRetry={reload}
      />
    );
  };

  return (
    <>
      <AppScreen
        header={
          <ScreenHeader title="ACADEMY CLOSURE" subtitle={held?.academy_name ?? session?.academyName} onBack={goBack} />
        }
        onRefresh={reload}
        refreshing={isLoading}
      >
        {error !== undefined && (held || preview.data) && (
          <FailureCard title="Could not load closure details" reason={error} onRetry={reload} />
        )}
        {body()}
        <Button
          tone="ghost"
          icon="history"
          onPress={() => openRoute(router, { pathname: '/academy-closure-history', params: { academyId, from } })}
        >
          VIEW CLOSURE REQUEST HISTORY
        </Button>
      </AppScreen>
      {alert.element}
    </>
  );
}
