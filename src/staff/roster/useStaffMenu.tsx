import { useRouter } from 'expo-router';
import { useState } from 'react';

import { type StaffMember } from '@/core/api/records/staff';
import { useAction } from '@/core/data/useAction';
import { type Route } from '@/core/navigation/routes';
import { useAuth } from '@/core/session/AuthProvider';
import { hasJoined } from '@/staff/shared/loadMember';
import { nextStepFor } from '@/staff/shared/nextStep';
import { canRemove, removeMember } from '@/staff/shared/removeMember';
import { openRosterProfile } from '@/staff/shared/staffRoutes';
import { type Option, OptionsMenu } from '@/ui/overlay/OptionsMenu';
import { useQuestion } from '@/ui/overlay/useQuestion';
import { useTopAlert } from '@/ui/overlay/useTopAlert';

import { removalOf } from './rosterRules';

type StaffLoad = {
  put: (change: (loaded: StaffMember[] | undefined) => StaffMember[] | undefined) => void;
  reload: () => Promise<void>;
};

/** What a manager can do with a member of the list. */
export function useStaffMenu(staffFrom: Route | undefined, { put, reload }: StaffLoad) {
  const router = useRouter();
  const { academyId = '', accessToken = '', staffRole } = useAuth().session ?? {};
  const alert = useTopAlert();
  const [menu, setMenu] = useState<{ member: StaffMember; below: number }>();

  const { run } = useAction(
    async (member: StaffMember) => {
      const { id, full_name } = member;
      if (await hasJoined(academyId, member, accessToken)) {
        void reload();
        return `${full_name} has accepted the invitation, and stays.`;
      }
      const message = await removeMember(academyId, id, accessToken);
      put((loaded) => loaded?.filter((one) => one.id !== id));
      return removalOf(member).news ?? message ?? 'Staff updated';
    },
    {
      failure: (member) => removalOf(member).failure,
      onFailure: (reason) => alert.showError('Could not complete action', { body: reason }),
      onDone: alert.show,
    },
  );
  const question = useQuestion((member: StaffMember) => {
    const { question: title, explain, confirmLabel, runningLabel } = removalOf(member);
    return {
      destructive: true,
      title,
      body: explain(member.full_name || 'This staff member'),
      confirmLabel,
      runningLabel,
      staysOnFailure: true,
      onConfirm: () => run(member),
    };
  });

  const optionsOf = (member: StaffMember): Option[] => {
    const { icon, label } = removalOf(member);
    const step = nextStepFor(member);
    return [
      {
        icon: 'account-outline',
        label: 'View profile',
        onPress: () => openRosterProfile(router, member, alert.showError, staffFrom),
      },
      ...(step ? [{ ...step, onPress: () => step.open(router, member, staffFrom) }] : []),
      ...(canRemove(staffRole, member)
        ? [{ icon, label, destructive: member.status === 'pending', onPress: () => question.ask(member) }]
        : []),
    ];
  };

  return {
    open: (member: StaffMember, below: number) => setMenu({ member, below }),
    element: (
      <>
        <OptionsMenu
          visible={menu !== undefined}
          below={menu?.below}
          closeLabel="Close staff menu"
          title={menu?.member.full_name}
          options={menu ? optionsOf(menu.member) : []}
          onClose={() => setMenu(undefined)}
        />
        {question.element}
        {alert.element}
      </>
    ),
  };
}
