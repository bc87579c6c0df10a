import { useRouter } from 'expo-router';
import { useState } from 'react';

import { type StaffMember } from '@/core/api/records/staff';
import { useAction } from '@/core/data/useAction';
import { type Route } from '@/core/navigation/routes';
import { useAuth } from '@/core/session/AuthProvider';
import { removeMember } from '@/staff/shared/removeMember';
import { openInviteSetup, openManageStaff, openRosterProfile } from '@/staff/shared/staffRoutes';
import { ConfirmationDialog } from '@/ui/overlay/ConfirmationDialog';
import { type Option, OptionsMenu } from '@/ui/overlay/OptionsMenu';
import { useTopAlert } from '@/ui/overlay/useTopAlert';

import { canRemove, inviteStep, removalOf } from './rosterRules';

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
    const { status, has_active_invite } = member;
    const { icon, label } = removalOf(member);
    return [
      {
        icon: 'account-outline',
        label: 'View profile',
        onPress: () => openRosterProfile(router, member, alert.showError, staffFrom),
      },
      ...(status === 'pending'
        ? [
            {
              icon: has_active_invite ? ('key-outline' as const) : ('key-plus' as const),
              label: inviteStep(member),
              onPress: () => openInviteSetup(router, member, staffFrom),
            },
          ]
        : []),
      ...(status === 'active'
        ? [
            {
              icon: 'account-cog-outline' as const,
              label: 'Manage staff',
              onPress: () => openManageStaff(router, member, staffFrom),
            },
          ]
        : []),
      ...(canRemove(staffRole, member)
        ? [{ icon, label, destructive: status === 'pending', onPress: () => setAsked(member) }]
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
