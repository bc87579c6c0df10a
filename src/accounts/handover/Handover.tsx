import { type ReactNode } from 'react';

import { findPlayerEnd } from '@/accounts/shared/findPlayerEnd';
import { playerApi } from '@/core/api/playerApi';
import { type AccountClaim } from '@/core/api/records/accountClaim';
import { useFields } from '@/core/data/useFields';
import { useLoad } from '@/core/data/useLoad';
import { useIsWanted } from '@/core/navigation/useIsWanted';
import { useAuth } from '@/core/session/AuthProvider';
import { Card } from '@/ui/card/Card';
import { Notice } from '@/ui/form/Notice';
import { LoadCard } from '@/ui/loading/LoadCard';
import { StateCard } from '@/ui/loading/StateCard';
import { useQuestion } from '@/ui/overlay/useQuestion';
import { useReloadAlert } from '@/ui/overlay/useReloadAlert';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { AppScreen } from '@/ui/screen/AppScreen';
import { BodyText } from '@/ui/text/BodyText';
import { HeadingText } from '@/ui/text/HeadingText';
import { LabelText } from '@/ui/text/LabelText';

import { ClaimStatusCard } from './ClaimStatusCard';
import { describeClaim, ineligibility } from './claimTexts';
import { contactsIn, emptyInvitation } from './invitation';
import { InvitationForm } from './InvitationForm';
import { useClaimActions } from './useClaimActions';

type HandoverProps = { header: ReactNode; playerId: string; accessToken: string };

/** Why the guardian has the player no more. */
const completed = {
  icon: 'account-check-outline',
  title: 'Handover completed',
  body: 'This player now controls their own Kevrando account. The profile and its history are no longer available through your guardian login.',
} as const;

const deleted = {
  icon: 'account-off-outline',
  title: 'Player profile deleted',
  body: 'There is nobody left to hand this profile over to.',
} as const;

/** The invitation of one player: to be sent, under way, or at its end. */
export function Handover({ header, playerId, accessToken }: HandoverProps) {
  const { refreshPlayerAccess } = useAuth();
  const alert = useTopAlert();
  const form = useFields(emptyInvitation);

  const load = async (id: string, token: string) => {
    const player = (await refreshPlayerAccess()).find((profile) => profile.id === id);
    const end = player ? undefined : await findPlayerEnd(id, token);
    return { player, end, claim: player && (await playerApi.getAccountClaim(id, token)) };
  };
  const handover = useLoad(load, [playerId, accessToken], {
    failure: 'Unable to load this account handover.',
    when: useIsWanted(),
  });
  const { put, reload } = handover;
  useReloadAlert(handover.data && handover.error, alert);
  /** What the guardian may do next depends on the player, too. */
  const take = async (claim: AccountClaim) => {
    put((loaded) => loaded && { ...loaded, claim });
    form.change({ isConfirmed: false });
    const players = await refreshPlayerAccess().catch(() => []);
    const player = players.find(({ id }) => id === playerId);
    if (player) put((loaded) => loaded && { ...loaded, player });
  };
  const { isWorking, invite, resend, cancel } = useClaimActions(
    { playerId, accessToken, onChange: (claim) => void take(claim), onFailure: () => void reload() },
    alert,
  );
  const question = useQuestion((asked: AccountClaim) => ({
    destructive: true,
    title: 'Cancel account handover?',
    body: 'The secure link will stop working. Guardian access and the player’s existing profile will stay unchanged.',
    confirmLabel: 'Cancel invitation',
    cancelLabel: 'Keep invitation',
    onConfirm: () => cancel(asked),
  }));

  const { player, claim, end } = handover.data ?? {};
  const status = claim ? describeClaim(claim) : undefined;
  const open = claim && !status?.isFinal ? claim : undefined;
  const canManage = open?.source === 'guardian' && open.can_manage_account_claim;
  const send = () => {
    const contacts = contactsIn(form.values());
    if (contacts) void invite(contacts);
  };

  const hindrance = player && !player.can_start_account_claim ? ineligibility(player) : undefined;

  return (
    <>
      <AppScreen header={header} onRefresh={reload} refreshing={handover.isLoading}>
        {!handover.data && (
          <LoadCard load={handover} loading="Loading handover" failure="Could not load this handover" />
        )}
        {handover.data && !player && (
          <StateCard
            {...(end === 'deleted' ? deleted : completed)}
            actionLabel="Back to profiles"
            actionIcon="arrow-left"
            actionHref="/(player)/profile"
          />
        )}
        {player && (
          <>
            <Card tone="forest">
              <LabelText>LINKED ADULT</LabelText>
              <HeadingText>{player.full_name}</HeadingText>
              <BodyText>
                The same profile will be connected to their login, so enrollment, attendance, payment, tournament,
                correction, and support history stays in place.
              </BodyText>
            </Card>
            {open && (
              <ClaimStatusCard
                claim={open}
                canManage={canManage}
                isWorking={isWorking}
                onResend={() => void resend(open)}
                onCancel={() => question.ask(open)}
              />
            )}
            {!open && status && <StateCard icon="account-clock-outline" title={status.label} body={status.body} />}
            {!open && !hindrance && (
              <InvitationForm
                form={form}
                playerName={player.full_name}
                isRepeated={Boolean(status)}
                isWorking={isWorking}
                onSend={send}
              />
            )}
            {!open && hindrance && (
              <StateCard
                icon="account-lock-outline"
                title={hindrance.title}
                body={hindrance.body}
                actionLabel={hindrance.needsSupport ? 'Contact support' : undefined}
                actionIcon="lifebuoy"
                actionHref={{
                  pathname: '/help-support',
                  params: { from: { pathname: '/player-account-handover', params: { playerId } } },
                }}
              />
            )}
            <Notice icon="shield-check-outline" title="Nothing changes until acceptance">
              {`${canManage ? 'You can cancel a pending invitation. ' : ''}Kevrando removes guardian access only after the adult verifies their contacts and accepts the handover.`}
            </Notice>
          </>
        )}
        {question.element}
      </AppScreen>
      {alert.element}
    </>
  );
}
