import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type StaffInvite, type StaffMember } from '@/core/api/records/staff';
import { useAction } from '@/core/data/useAction';
import { useTime } from '@/core/data/useTime';
import { formatRoleLabel, type GivenRole } from '@/core/domain/staffRoles';
import { popToRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { sportChoices } from '@/staff/shared/academySports';
import { removeMember } from '@/staff/shared/removeMember';
import { getStaffListRoute } from '@/staff/shared/staffRoutes';
import { standingOf } from '@/staff/shared/standing';
import { Button } from '@/ui/button/Button';
import { Card } from '@/ui/card/Card';
import { InfoRow } from '@/ui/card/InfoRow';
import { ProfileAvatar } from '@/ui/card/ProfileAvatar';
import { SectionCard } from '@/ui/card/SectionCard';
import { StackRow } from '@/ui/card/StackRow';
import { Tag } from '@/ui/card/Tag';
import { FormError } from '@/ui/form/FormError';
import { Notice } from '@/ui/form/Notice';
import { ConfirmationDialog } from '@/ui/overlay/ConfirmationDialog';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { InviteGeneratedModal } from './InviteGeneratedModal';
import { formatContactDisplay, formatInviteExpiry } from './inviteTexts';
import { createInviting } from './inviting';
import { PermissionRows } from './PermissionRows';

type InviteManagementProps = {
  academyId: string;
  accessToken: string;
  /** Pending: a draft, or somebody who has been invited. */
  member: StaffMember & { staff_role: GivenRole };
  staffFrom?: Route;
  /** Something about the record has changed. */
  onChange: () => Promise<unknown>;
};

/** The words for an invitation that waits in the inbox of a login, and for a token that the academy shares. */
const words = {
  request: {
    draft: 'This staff record is saved as a draft. Send the invite when you are ready.',
    invite: 'Send invite',
    state: ['Delivery status', 'SENT IN KEVRANDO'],
    note: 'This existing Kevrando account can review, accept, or reject the invite directly.',
    contact: 'Notified account',
    question: 'Withdraw invite?',
    explanation: 'This will withdraw the pending request from the coach. You can send a fresh invite later if needed.',
    confirm: 'Withdraw',
  },
  token: {
    draft: 'This staff record is saved, but no token has been created. Generate one when you are ready.',
    invite: 'Generate invite',
    state: ['Token status', 'GENERATED · HIDDEN'],
    note: 'The full token is shown only when generated. Share it privately with the staff member.',
    contact: 'Share with',
    question: 'Revoke invite?',
    explanation:
      'This will invalidate the current token and remove this pending staff invite from your roster. You can create a fresh invite again if needed.',
    confirm: 'Revoke',
  },
} as const;

export function InviteManagement({ academyId, accessToken, member, staffFrom, onChange }: InviteManagementProps) {
  const router = useRouter();
  const now = useTime();
  const alert = useTopAlert();
  const [inviting] = useState(() => createInviting(academyId, member));
  const [invite, setInvite] = useState<StaffInvite>();
  const [isAsked, setIsAsked] = useState(false);
  const { id, full_name, email, phone, staff_role, assigned_sports, permissions, has_active_invite } = member;
  const text = words[member.has_login ? 'request' : 'token'];
  const contact = formatContactDisplay(email, phone);
  const leave = () => popToRoute(router, getStaffListRoute(staffFrom));

  const generation = useAction(
    async () => {
      const sent = await inviting.invite(
        { full_name, email, phone, staff_role, assigned_sports, permissions },
        accessToken,
      );
      setInvite(sent);
      await onChange();
    },
    { failure: member.has_login ? 'Unable to send invite.' : 'Unable to generate invite.' },
  );
  const revocation = useAction(() => removeMember(academyId, id, accessToken), {
    failure: 'Unable to revoke invite.',
    onFailure: (reason) => alert.showError('Could not complete action', { body: reason }),
    onDone: leave,
  });
  const { label, tone } = standingOf('pending', has_active_invite);

  return (
    <>
      <Card style={styles.person}>
        <ProfileAvatar size={54} name={full_name} profileImageUrl={member.profile_image_url} />
        <View style={styles.texts}>
          <Text look="sectionTitle" numberOfLines={1} adjustsFontSizeToFit={false}>
            {full_name}
          </Text>
          <Text look="cardText">{formatRoleLabel(staff_role)}</Text>
        </View>
        <Tag tone={tone}>{label}</Tag>
      </Card>
      <SectionCard icon="card-account-mail-outline" title="Invitation details">
        {has_active_invite ? (
          <>
            <StackRow>
              <Tag icon="timer-outline">{formatInviteExpiry(member.active_invite_expires_at, now)}</Tag>
            </StackRow>
            <InfoRow label={text.state[0]} value={text.state[1]} />
            <InfoRow label={text.contact} value={contact} />
            <Notice>{text.note}</Notice>
          </>
        ) : (
          <>
            <Notice icon="key-outline" title="No invite generated">
              {text.draft}
            </Notice>
            <InfoRow label="Invite contact" value={contact} />
          </>
        )}
      </SectionCard>
      <SectionCard icon="clipboard-list-outline" title="Assigned sports">
        <View style={styles.sports}>
          {sportChoices(assigned_sports).map((sport) => (
            <Tag key={sport.value} tone="accent">
              {sport.label}
            </Tag>
          ))}
          {assigned_sports.length === 0 && <Text look="cardText">Assign later</Text>}
        </View>
      </SectionCard>
      <SectionCard icon="shield-check-outline" title="Permissions">
        <PermissionRows role={staff_role} permissions={permissions} />
      </SectionCard>
      <FormError>{generation.error}</FormError>
      {has_active_invite ? (
        <Button tone="danger" icon="cancel" onPress={() => setIsAsked(true)}>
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
      <InviteGeneratedModal invite={invite} onCopy={() => alert.show('Invite token copied.')} onDone={leave} />
      <ConfirmationDialog
        destructive
        visible={isAsked}
        title={text.question}
        confirmLabel={revocation.isRunning ? 'Please wait' : text.confirm}
        onConfirm={revocation.run}
        onCancel={() => setIsAsked(false)}
      >
        {text.explanation}
      </ConfirmationDialog>
      {alert.element}
    </>
  );
}

const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
  sports: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
