import { useRouter } from 'expo-router';
import { useState } from 'react';

import { authApi } from '@/core/api/authApi';
import { useAction } from '@/core/data/useAction';
import { useEntered, useFields } from '@/core/data/useFields';
import { useLoad } from '@/core/data/useLoad';
import { navigateBack } from '@/core/navigation/routeHelpers';
import { useRouteParams } from '@/core/navigation/useRouteParams';
import { useAuth } from '@/core/session/AuthProvider';
import { readCopiedText } from '@/platform/clipboard';
import { Button } from '@/ui/button/Button';
import { IconButton } from '@/ui/button/IconButton';
import { StatusCard } from '@/ui/card/StatusCard';
import { FormCard } from '@/ui/form/FormCard';
import { FormError } from '@/ui/form/FormError';
import { FormField } from '@/ui/form/FormField';
import { Notice } from '@/ui/form/Notice';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';

import { ReviewStep } from './ReviewStep';

/** For whom an academy has given a token: shows what it offers, and leads into the academy. */
export function StaffActivateScreen() {
  const { token = '' } = useRouteParams('/staff-activate');
  return <Activation key={token} given={token} />;
}

function Activation({ given }: { given: string }) {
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
  const isCertain = isAnswered && !preview.isLoading && preview.error === undefined;
  const invitation = isCertain ? preview.data : undefined;

  const review = () => (isAnswered ? void preview.reload() : setAsked(typed));
  const paste = useAction(readCopiedText, {
    failure: '',
    failsQuietly: true,
    onDone: (copied) => copied.trim() && fields.token.write(copied.trim()),
  });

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
          <ReviewStep key={asked} token={asked} invitation={invitation} onCancel={() => setAsked('')} />
        </>
      ) : (
        <>
          <StatusCard icon="key-outline" label="ACADEMY ACCESS" title="Join an academy">
            Enter the private token sent by an academy owner or admin.
          </StatusCard>
          <FormCard onSubmit={typed ? review : undefined}>
            <FormField
              required
              selectTextOnFocus
              label="Invite token"
              icon="key-outline"
              placeholder="Paste invite token"
              hint="Invite tokens are unique and may be case-sensitive."
              autoCapitalize="none"
              autoCorrect={false}
              autoComplete="one-time-code"
              field={fields.token}
              rightSlot={<IconButton icon="content-paste" label="Paste invite token" onPress={paste.run} />}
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
