import { useRouter } from 'expo-router';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type StaffInvite, type StaffMember } from '@/core/api/records/staff';
import { useAction } from '@/core/data/useAction';
import { useTime } from '@/core/data/useTime';
import { formatPhone } from '@/core/domain/contacts';
import { type GivenRole } from '@/core/domain/staffRoles';
import { popToRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { useAuth } from '@/core/session/AuthProvider';
import { InviteGeneratedModal } from '@/staff/shared/InviteGeneratedModal';
import { hasJoined } from '@/staff/shared/loadMember';
import { MemberCard } from '@/staff/shared/MemberCard';
import { canRemove, removeMember } from '@/staff/shared/removeMember';
import { SportTags } from '@/staff/shared/SportTags';
import { getStaffListRoute } from '@/staff/shared/staffRoutes';
import { expectInvite } from '@/staff/shared/unseenInvites';
import { Button } from '@/ui/button/Button';
import { InfoRow } from '@/ui/card/InfoRow';
import { SectionCard } from '@/ui/card/SectionCard';
import { StackRow } from '@/ui/card/StackRow';
import { Tag } from '@/ui/card/Tag';
import { Notice } from '@/ui/form/Notice';
import { useQuestion } from '@/ui/overlay/useQuestion';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { ActionBar } from '@/ui/screen/ActionBar';
import { AppScreen } from '@/ui/screen/AppScreen';
import { Icon, type IconName } from '@/ui/text/Icon';
import { Text } from '@/ui/text/Text';
import { colors, spacing } from '@/ui/theme/theme';

import { formatInviteExpiry, getInviteErrorTitle, INVITE_READY } from './inviteTexts';
import { createInviting } from './inviting';
import { PermissionRows } from './PermissionRows';

type InviteManagementProps = {
  header: ReactNode;
  academyId: string;
  accessToken: string;
  /** Pending: a draft, or somebody who has been invited. */
  member: StaffMember & { staff_role: GivenRole };
  staffFrom?: Route;
  load: { isLoading: boolean; reload: () => Promise<void> };
};

/** The words for an invitation that waits in the inbox of a login, and for a token that the academy shares. */
const words = {
  request: {
    draft: 'This staff record is saved as a draft. Send the invite when you are ready.',
    invite: 'Send invite',
    state: ['Delivery status', 'SENT IN KEVRANDO'],
    note: 'This existing Kevrando account can review, accept, or reject the invite directly.',
    contact: 'Notified account',
    question: {
      title: 'Withdraw invite?',
      body: 'This will withdraw the pending request from the coach. You can send a fresh invite later if needed.',
      confirmLabel: 'Withdraw',
    },
  },
  token: {
    draft: 'This staff record is saved, but no token has been created. Generate one when you are ready.',
    invite: 'Generate invite',
    state: ['Token status', 'GENERATED · HIDDEN'],
    note: 'The full token is shown only when generated. Share it privately with the staff member.',
    contact: 'Share with',
    question: {
      title: 'Revoke invite?',
      body: 'This will invalidate the current token and remove this pending staff invite from your roster. You can create a fresh invite again if needed.',
      confirmLabel: 'Revoke',
    },
  },
} as const;

export function InviteManagement({ header, academyId, accessToken, member, staffFrom, load }: InviteManagementProps) {
  const router = useRouter();
  const now = useTime();
  const canRevoke = canRemove(useAuth().session?.staffRole, member);
  const alert = useTopAlert();
  const [inviting] = useState(() => createInviting(academyId, member));
  const [invite, setInvite] = useState<StaffInvite>();
  const { id, full_name, email, phone, staff_role, assigned_sports, permissions, has_active_invite } = member;
  const text = words[member.has_login ? 'request' : 'token'];
  const leave = () => popToRoute(router, getStaffListRoute(staffFrom));

  const onFailure = (reason: string) => alert.showError(getInviteErrorTitle(reason), { body: reason });

  const generation = useAction(
    async () => {
      const keepInvite = expectInvite(academyId, member);
      const sent = await inviting.invite(
        { full_name, email, phone, staff_role, assigned_sports, permissions: permissions ?? {} },
        accessToken,
      );
      keepInvite(sent);
      setInvite(sent);
      await load.reload();
    },
    {
      failure: member.has_login ? 'Unable to send invite.' : 'Unable to generate invite.',
      onFailure,
      newsAfterLeaving: () => INVITE_READY,
    },
  );
  const revocation = useAction(
    async () => {
      const isLate = await hasJoined(academyId, member, accessToken);
      await (isLate ? load.reload() : removeMember(academyId, id, accessToken));
      return isLate;
    },
    { failure: 'Unable to revoke invite.', onFailure, onDone: (isLate) => !isLate && leave() },
  );
  const question = useQuestion(() => ({
    destructive: true,
    ...text.question,
    runningLabel: 'Please wait',
    staysOnFailure: true,
    onConfirm: revocation.run,
  }));

  return (
    <View style={styles.screen}>
      <AppScreen onRefresh={load.reload} refreshing={load.isLoading}>
        {header}
        <MemberCard member={member} role={staff_role} />
        <SectionCard icon="card-account-mail-outline" title="Invitation details">
          {has_active_invite ? (
            <>
              <StackRow>
                <Tag icon="timer-outline">{formatInviteExpiry(member.active_invite_expires_at, now)}</Tag>
              </StackRow>
              <InfoRow label={text.state[0]} value={text.state[1]} />
              <Notice>{text.note}</Notice>
              {!canRevoke && <Notice>Only the academy’s owner can revoke the invite of an administrator.</Notice>}
            </>
          ) : (
            <Notice icon="key-outline" title="No invite generated">
              {text.draft}
            </Notice>
          )}
          <Contacts label={has_active_invite ? text.contact : 'Invite contact'} email={email} phone={phone} />
        </SectionCard>
        <SectionCard icon="clipboard-list-outline" title="Assigned sports">
          <SportTags sports={assigned_sports} none="Assign later" />
        </SectionCard>
        <SectionCard icon="shield-check-outline" title="Permissions">
          <PermissionRows role={staff_role} permissions={permissions} />
        </SectionCard>
      </AppScreen>
      {(!has_active_invite || canRevoke) && (
        <ActionBar>
          {has_active_invite ? (
            <Button tone="danger" icon="cancel" onPress={question.ask}>
              Revoke invite
            </Button>
          ) : (
            <Button
              icon={member.has_login ? 'send-outline' : 'key-plus'}
              loading={generation.isRunning}
              loadingLabel="Sending invite"
              onPress={generation.run}
            >
              {text.invite}
            </Button>
          )}
        </ActionBar>
      )}
      <InviteGeneratedModal invite={invite} onCopy={() => alert.show('Invite token copied.')} onDone={leave} />
      {question.element}
      {alert.element}
    </View>
  );
}

type ContactsProps = { label: string } & Pick<StaffMember, 'email' | 'phone'>;

const Contacts = ({ label, email, phone }: ContactsProps) => (
  <View style={styles.contacts}>
    <Text look="caption">{label}</Text>
    {email && <Contact icon="email-outline">{email}</Contact>}
    {phone && <Contact icon="phone-outline">{formatPhone(phone)}</Contact>}
    {!email && !phone && <Text look="cardText">Invite contact pending</Text>}
  </View>
);

const Contact = ({ icon, children }: { icon: IconName; children: string }) => (
  <View style={styles.contact}>
    <Icon name={icon} size={16} color={colors.muted} />
    <Text look="value" style={styles.value}>
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  contacts: { gap: spacing.xs },
  contact: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  value: { flex: 1 },
});
