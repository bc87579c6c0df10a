import { useRouter } from 'expo-router';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type StaffInvite, type StaffMember } from '@/core/api/records/staff';
import { useAction } from '@/core/data/useAction';
import { useTime } from '@/core/data/useTime';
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
import { Text } from '@/ui/text/Text';

import { InviteContacts } from './InviteContacts';
import { formatInviteExpiry, getInviteErrorTitle, inviteNews, inviteWords } from './inviteTexts';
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

export function InviteManagement({ header, academyId, accessToken, member, staffFrom, load }: InviteManagementProps) {
  const router = useRouter();
  const now = useTime();
  const { staffRole, academyName } = useAuth().session ?? {};
  const canRevoke = canRemove(staffRole, member);
  const alert = useTopAlert();
  const [inviting] = useState(() => createInviting(academyId, member));
  const [invite, setInvite] = useState<StaffInvite>();
  const { id, full_name, email, phone, staff_role, assigned_sports, permissions, has_active_invite } = member;
  const text = inviteWords[member.has_login ? 'request' : 'token'];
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
      newsAfterLeaving: () => inviteNews(academyName),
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
          <InviteContacts label={has_active_invite ? text.contact : 'Invite contact'} email={email} phone={phone} />
        </SectionCard>
        <SectionCard icon="clipboard-list-outline" title="Assignment">
          <Text look="fieldLabel">Assigned sports</Text>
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

const styles = StyleSheet.create({ screen: { flex: 1 } });
