import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { operationsApi } from '@/core/api/operationsApi';
import { type SportId } from '@/core/api/records/academy';
import { staffApi } from '@/core/api/staffApi';
import { useAction } from '@/core/data/useAction';
import { useEditor } from '@/core/data/useEditor';
import { useField } from '@/core/data/useFields';
import { useTakeUp } from '@/core/data/useTakeUp';
import { inAnyOrder } from '@/core/domain/lists';
import { getDefaultStaffPermissions, givenRoles, isGivenRole, staffRolePermissions } from '@/core/domain/staffRoles';
import { navigateBack, popToRoute } from '@/core/navigation/routeHelpers';
import { type Route } from '@/core/navigation/routes';
import { MemberCard } from '@/staff/shared/MemberCard';
import { removeMember } from '@/staff/shared/removeMember';
import { getStaffListRoute } from '@/staff/shared/staffRoutes';
import { Button } from '@/ui/button/Button';
import { SectionCard } from '@/ui/card/SectionCard';
import { ChoiceRow } from '@/ui/form/ChoiceRow';
import { SwitchRow } from '@/ui/form/SwitchRow';
import { useQuestion } from '@/ui/overlay/useQuestion';
import { useTopAlert } from '@/ui/overlay/useTopAlert';
import { ActionBar } from '@/ui/screen/ActionBar';
import { AppScreen } from '@/ui/screen/AppScreen';
import { ScreenHeader } from '@/ui/screen/ScreenHeader';
import { Text } from '@/ui/text/Text';
import { spacing } from '@/ui/theme/theme';

import { assignmentFormOf, assignmentOf, createAssignmentMerge, getRoleDescription } from './assignment';
import { BatchAssignment } from './BatchAssignment';
import { loadStaffWork, type StaffWork } from './loadStaffWork';
import { SportAssignment } from './SportAssignment';

type StaffEditorProps = {
  academyId: string;
  accessToken: string;
  academySports: SportId[];
  work: StaffWork;
  staffFrom?: Route;
  /** Loads anew what may have changed. */
  reload: () => Promise<unknown>;
};

const NO_LOGIN = 'Unable to identify this staff login for batch assignment.';

/** What an active member does at the academy, and may do there. */
export function StaffEditor({ academyId, accessToken, academySports, staffFrom, reload, work }: StaffEditorProps) {
  const { member, batches } = work;
  const { id, user_id, full_name } = member;
  const router = useRouter();
  const alert = useTopAlert();
  const complain = (reason: string) => alert.showError('Could not complete action', { body: reason });
  const formOf = (one: StaffWork) => assignmentFormOf(one.member, one.batches, academySports);

  const editor = useEditor(formOf(work), {
    save: async () => {
      const newest = await loadStaffWork(academyId, id, accessToken);
      const current = formOf(newest);
      const merged = mergedWith(current);
      await staffApi.updateStaff(academyId, id, assignmentOf(merged), accessToken);
      const isCoached = (batchId: string) => merged.batchIds.includes(batchId);
      await Promise.all(
        newest.batches
          .filter((batch) => isCoached(batch.id) !== current.batchIds.includes(batch.id))
          .map((batch) =>
            operationsApi.updateBatch(
              academyId,
              batch.id,
              { coach_user_id: isCoached(batch.id) ? user_id : null },
              accessToken,
            ),
          ),
      );
    },
    merge: createAssignmentMerge,
    sent: ({ sports, batchIds, ...form }) => ({ ...form, sports: inAnyOrder(sports), batchIds: inAnyOrder(batchIds) }),
    // Nobody would coach them, and who does would lose them.
    check: ({ batchIds }) => (!user_id && batchIds.length > 0 ? NO_LOGIN : undefined),
    failure: 'Could not update staff.',
    onFailure: complain,
    onDone: () => {
      alert.show('Staff changes saved.');
      void reload();
    },
  });
  const { fields, values, change, put, mergedWith, hasChanged, save, isSaving, error } = editor;
  // A save that has failed may have arrived: who goes back to what was there before has to save that, too.
  const isUnsaved = hasChanged || (error !== undefined && error !== NO_LOGIN);
  useTakeUp(work, { hasChanged: isUnsaved, isSaving }, () => put(formOf(work)));
  // The form has put it right already.
  const isOutdated = formOf(work).sports.length < member.assigned_sports.length || !isGivenRole(member.staff_role);
  const [role] = useField(fields.role);
  const [permissions, setPermissions] = useField(fields.permissions);

  const removal = useAction(() => removeMember(academyId, id, accessToken), {
    failure: 'Could not remove staff.',
    onFailure: complain,
    onDone: () => {
      // Nothing is left that could be saved.
      put(values());
      popToRoute(router, getStaffListRoute(staffFrom));
    },
  });
  const question = useQuestion(() => ({
    destructive: true,
    title: 'Remove staff?',
    body: `This removes ${full_name} from this academy workspace. Their Kevrando Partner profile will remain available.`,
    confirmLabel: 'Remove',
    runningLabel: 'Removing',
    onConfirm: removal.run,
  }));

  return (
    <View style={styles.screen}>
      <AppScreen>
        <ScreenHeader
          embedded
          title="MANAGE STAFF"
          onBack={() => navigateBack(router, undefined, getStaffListRoute(staffFrom))}
        />
        <MemberCard member={member} role={role} />
        <SectionCard icon="badge-account-horizontal-outline" title="Access role">
          <ChoiceRow
            compact
            choices={givenRoles}
            chosen={role}
            onChoose={(chosen) => change({ role: chosen, permissions: getDefaultStaffPermissions(chosen) })}
          />
          <Text look="cardText">{getRoleDescription(role)}</Text>
        </SectionCard>
        <SectionCard icon="clipboard-list-outline" title="Assignments">
          <SportAssignment field={fields.sports} academySports={academySports} />
          <BatchAssignment
            field={fields.batchIds}
            title={role === 'academy_admin' ? 'Coaching batches' : 'Assigned batches'}
            batches={batches}
            userId={user_id}
          />
        </SectionCard>
        <SectionCard icon="shield-check-outline" title="Specific permissions">
          {staffRolePermissions[role].map(({ key, title, body, required }) => (
            <SwitchRow
              key={key}
              title={required ? `${title} · Required` : title}
              disabled={required}
              isOn={permissions[key] === true}
              onChange={(isGranted) => setPermissions({ ...permissions, [key]: isGranted })}
            >
              {body}
            </SwitchRow>
          ))}
        </SectionCard>
      </AppScreen>
      <ActionBar>
        <View style={styles.actions}>
          <Button
            style={styles.action}
            disabled={!(isUnsaved || isOutdated) || removal.isRunning}
            loading={isSaving}
            loadingLabel="SAVING"
            onPress={save}
          >
            SAVE CHANGES
          </Button>
          <Button
            tone="danger"
            disabled={isSaving}
            loading={removal.isRunning}
            loadingLabel="REMOVING"
            onPress={question.ask}
          >
            REMOVE
          </Button>
        </View>
      </ActionBar>
      {question.element}
      {alert.element}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  actions: { flexDirection: 'row', gap: spacing.md },
  action: { flex: 1 },
});
