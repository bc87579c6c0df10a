import { useRouter } from 'expo-router';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type SportId } from '@/core/api/records/academy';
import { type StaffCandidate, type StaffInvite } from '@/core/api/records/staff';
import { useEditor } from '@/core/data/useEditor';
import { useEntered, useField } from '@/core/data/useFields';
import { inAnyOrder } from '@/core/domain/lists';
import { formatRoleLabel, givenRoles } from '@/core/domain/staffRoles';
import { popToRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { useAuth } from '@/core/session/AuthProvider';
import { sportChoices } from '@/staff/shared/academySports';
import { InviteGeneratedModal } from '@/staff/shared/InviteGeneratedModal';
import { getStaffListRoute } from '@/staff/shared/staffRoutes';
import { expectInvite } from '@/staff/shared/unseenInvites';
import { Button } from '@/ui/button/Button';
import { SectionCard } from '@/ui/card/SectionCard';
import { StackRow } from '@/ui/card/StackRow';
import { Tag } from '@/ui/card/Tag';
import { CheckRow } from '@/ui/form/CheckRow';
import { ChoiceGrid } from '@/ui/form/ChoiceGrid';
import { ChoiceRow } from '@/ui/form/ChoiceRow';
import { FieldLabel } from '@/ui/form/FieldLabel';
import { Form } from '@/ui/form/Form';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { ActionBar } from '@/ui/screen/ActionBar';
import { AppScreen } from '@/ui/screen/AppScreen';
import { BodyText } from '@/ui/text/BodyText';
import { spacing } from '@/ui/theme/theme';

import { ContactFields } from './ContactFields';
import { contactComplaint, inviteFormOf, isComplete, newMemberOf } from './inviteForm';
import { getInviteErrorTitle, inviteNews } from './inviteTexts';
import { createInviting } from './inviting';
import { PermissionRows } from './PermissionRows';

type InviteEditorProps = {
  header: ReactNode;
  academyId: string;
  accessToken: string;
  /** The login that is invited; none for somebody new. */
  found?: StaffCandidate;
  staffFrom?: Route;
  offeredSports: SportId[];
};

/** Adds somebody to the staff, with an invitation or as a draft. What is added stays as it is. */
export function InviteEditor({ header, academyId, accessToken, found, staffFrom, offeredSports }: InviteEditorProps) {
  const router = useRouter();
  const { academyName } = useAuth().session ?? {};
  const alert = useTopAlert();
  const [inviting] = useState(() => createInviting(academyId));
  const [isAdded, setIsAdded] = useState(false);
  const [invite, setInvite] = useState<StaffInvite>();

  const editor = useEditor(inviteFormOf(found, offeredSports), {
    save: async (form, _stored, isInvited: boolean) => {
      const details = newMemberOf(form);
      const keepInvite = expectInvite(academyId, details);
      await inviting.add(details, accessToken);
      // It is saved, whatever becomes of the invitation.
      put(form);
      setIsAdded(true);
      // Who is on another screen by now hears of either on the way back.
      if (!isInvited) {
        alert.show('Staff saved. No invite was generated.');
        return undefined;
      }
      const sent = await inviting.invite(details, accessToken);
      keepInvite(sent);
      setInvite(sent);
      return sent;
    },
    sent: ({ sports: chosen, ...form }) => ({ ...form, sports: inAnyOrder(chosen) }),
    check: (form, _isInvited: boolean) => contactComplaint(form),
    failure: 'Unable to save staff.',
    onFailure: (reason) => alert.showError(getInviteErrorTitle(reason), { body: reason }),
    newsAfterLeaving: (sent) => sent && inviteNews(academyName),
  });
  const { fields, put, save, isSaving } = editor;
  const [role, setRole] = useField(fields.role);
  const [sports, setSports] = useField(fields.sports);
  const [isUnassigned, setIsUnassigned] = useField(fields.isUnassigned);
  const [candidate] = useField(fields.candidate);
  const canBeSent = useEntered(editor, isComplete) && !invite;

  return (
    <View style={styles.screen}>
      <AppScreen>
        {header}
        <BodyText>
          {candidate
            ? 'This existing Kevrando profile will receive the invite directly and can review it before responding.'
            : 'New staff can activate their login and complete their profile using this invite.'}
        </BodyText>
        <SectionCard icon="badge-account-horizontal-outline" title="Staff role">
          <ChoiceRow compact disabled={isAdded} choices={givenRoles} chosen={role} onChoose={setRole} />
        </SectionCard>
        <SectionCard icon="card-account-mail-outline" title="Contact details">
          <Form>
            <ContactFields fields={fields} disabled={isAdded} />
          </Form>
        </SectionCard>
        <SectionCard icon="clipboard-list-outline" title="Assignment">
          <CheckRow disabled={isAdded} checked={isUnassigned} onChange={setIsUnassigned}>
            Assign later
          </CheckRow>
          <FieldLabel>Assigned sports</FieldLabel>
          <ChoiceGrid
            compact
            disabled={isAdded || isUnassigned}
            choices={sportChoices(offeredSports)}
            chosen={sports}
            onChange={(chosen) => chosen.length > 0 && setSports(chosen)}
          />
        </SectionCard>
        <SectionCard icon="shield-check-outline" title="Default permissions">
          <StackRow>
            <Tag>{`Role: ${formatRoleLabel(role)}`}</Tag>
          </StackRow>
          <PermissionRows role={role} />
        </SectionCard>
      </AppScreen>
      <ActionBar>
        <View style={styles.actions}>
          <Button
            icon="arrow-right"
            disabled={!canBeSent}
            loading={isSaving}
            loadingLabel="PLEASE WAIT"
            onPress={() => save(true)}
          >
            {role === 'coach' && candidate && !isAdded ? 'INVITE COACH' : 'GENERATE INVITE'}
          </Button>
          <Button small tone="ghost" disabled={!canBeSent || isSaving} onPress={() => save(false)}>
            SAVE & ASSIGN LATER
          </Button>
        </View>
      </ActionBar>
      <InviteGeneratedModal
        invite={invite}
        onCopy={() => alert.show('Invite token copied.')}
        onDone={() => popToRoute(router, getStaffListRoute(staffFrom))}
      />
      {alert.element}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 }, actions: { gap: spacing.sm } });
