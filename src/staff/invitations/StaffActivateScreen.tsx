import { useRouter } from 'expo-router';
import { useState } from 'react';

import { authApi } from '@/core/api/authApi';
import { useEntered, useFields } from '@/core/data/useFields';
import { useLinked } from '@/core/data/useLinked';
import { useLoad } from '@/core/data/useLoad';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { Button } from '@/ui/button/Button';
import { StatusCard } from '@/ui/card/StatusCard';
import { FormCard } from '@/ui/form/FormCard';
import { FormError } from '@/ui/form/FormError';
import { Notice } from '@/ui/form/Notice';
import { TokenField } from '@/ui/form/TokenField';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { ReviewStep } from './ReviewStep';

/** For whom an academy has given a token: shows what it offers, and leads into the academy. */
export function StaffActivateScreen() {
  const { params, key, putAside } = useLinked(useRouteParams('/staff-activate'), ({ token }) => token);
  return <Activation key={key} given={params.token ?? ''} onOther={putAside} />;
}

function Activation({ given, onOther }: { given: string; onOther: (isOther: boolean) => void }) {
  const router = useRouter();
  const { session } = useAuth();
  const form = useFields({ token: given });
  const { fields } = form;
  const typed = useEntered(form, ({ token }) => token.trim());
  /** The token whose invitation is wanted. */
  const [asked, setAsked] = useState(typed);
  const preview = useLoad(authApi.previewStaffInvite, asked && [asked], { failure: 'Unable to validate invite.' });
  // An invitation, or a complaint, counts for the token in the field alone.
  const isAnswered = asked !== '' && asked === typed;
  const isCertain = isAnswered && preview.error === undefined;
  const invitation = isCertain ? preview.data : undefined;

  const ask = (token: string) => {
    onOther(token !== given.trim());
    setAsked(token);
  };
  const review = () => (isAnswered ? void preview.reload() : ask(typed));

  return (
    <AppScreen>
      <ScreenHeader
        embedded
        title="ACADEMY INVITE"
        onBack={() => navigateBack(router, undefined, session ? '/(coach)/profile' : '/welcome')}
      />
      {invitation ? (
        <>
          <StatusCard icon="check-decagram-outline" label="INVITATION VERIFIED" title="Review your invitation">
            Confirm the academy and account details before activating access.
          </StatusCard>
          <ReviewStep key={asked} token={asked} invitation={invitation} onCancel={() => ask('')} />
        </>
      ) : (
        <>
          <StatusCard icon="key-outline" label="ACADEMY ACCESS" title="Join an academy">
            Enter the private token sent by an academy owner or admin.
          </StatusCard>
          <FormCard onSubmit={typed ? review : undefined}>
            <TokenField
              required
              selectTextOnFocus
              label="Invite token"
              placeholder="Paste invite token"
              pasteLabel="Paste invite token"
              hint="Invite tokens are unique and may be case-sensitive."
              field={fields.token}
            />
            <FormError>{isAnswered ? preview.error : undefined}</FormError>
            <Button icon="arrow-right" disabled={!typed} loading={isAnswered && preview.isLoading} onPress={review}>
              Review invitation
            </Button>
          </FormCard>
          <Notice icon="shield-check-outline">Nothing changes until you review and accept the invitation.</Notice>
        </>
      )}
    </AppScreen>
  );
}
