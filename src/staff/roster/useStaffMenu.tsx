import { useRouter } from 'expo-router';
import { useState } from 'react';

import { type StaffMember } from '@/core/api/records/staff';
import { useAction } from '@/core/data/useAction';
import { type Route } from '@/core/navigation/routes';
import { useAuth } from '@/core/session/AuthProvider';
import { nextStepFor } from '@/staff/shared/nextStep';
import { removeMember } from '@/staff/shared/removeMember';
import { openRosterProfile } from '@/staff/shared/staffRoutes';
import { ConfirmationDialog } from '@/ui/overlay/ConfirmationDialog';
import { type Option, OptionsMenu } from '@/ui/overlay/OptionsMenu';
import { useTopAlert } from '@/ui/overlay/useTopAlert';

import { canRemove, removalOf } from './rosterRules';

/** What a manager can do with a member of the list. */
export function useStaffMenu(staffFrom: Route | undefined, onRemove: (staffId: string) => void) {
  const router = useRouter();
  const { academyId = '', accessToken = '', staffRole } = useAuth().session ?? {};
  const alert = useTopAlert();
  const [menu, setMenu] = useState<{ member: StaffMember; below: number }>();
  const [asked, setAsked] = useState<StaffMember>();
  const removal = asked && removalOf(asked);

  const { run, isRunning } = useAction(
    async ({ id }: StaffMember) => {
      const message = await removeMember(academyId, id, accessToken);
      onRemove(id);
      return message;
    },
    {
      failure: removal?.failure ?? '',
      onFailure: (reason) => alert.showError('Could not complete action', { body: reason }),
      onDone: (message) => {
        setAsked(undefined);
        alert.show(removal?.news ?? message ?? 'Staff updated');
      },
    },
  );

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
        ? [{ icon, label, destructive: member.status === 'pending', onPress: () => setAsked(member) }]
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
        <ConfirmationDialog
          destructive
          visible={asked !== undefined}
          title={removal?.question ?? ''}
          confirmLabel={(isRunning ? removal?.runningLabel : removal?.confirmLabel) ?? ''}
          onConfirm={() => asked && void run(asked)}
          onCancel={() => setAsked(undefined)}
        >
          {removal?.explain(asked?.full_name || 'This staff member')}
        </ConfirmationDialog>
        {alert.element}
      </>
    ),
  };
}
