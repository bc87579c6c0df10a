import { type PlayerProfile } from '@/core/api/records/player';
import { type Route } from '@/core/navigation/routes';

type Handover = {
  title: string;
  body: string;
  /** What pressing it leads to, in a word. */
  action: string;
  /** What a screen reader says of it. */
  label: string;
  href: Route;
};

const from = '/(player)/profile';

/** How a grown-up player gets a login of their own; none for who has one, or is too young. */
export function handoverOf(player: PlayerProfile): Handover | undefined {
  const { id, full_name, management_status, can_start_account_claim } = player;
  if (management_status !== 'guardian_managed_adult' && management_status !== 'claim_pending') return undefined;

  const managed = {
    label: `Manage account handover for ${full_name}`,
    href: { pathname: '/player-account-handover', params: { playerId: id, from } },
  } as const;
  if (management_status === 'claim_pending') {
    return {
      ...managed,
      title: 'Invitation pending',
      body: `${full_name} has been invited to take control. Your access stays active until acceptance.`,
      action: 'MANAGE',
    };
  }
  if (can_start_account_claim) {
    return {
      ...managed,
      title: 'Ready for account handover',
      body: `${full_name} is 18 or older and can receive this profile with all existing Kevrando history.`,
      action: 'INVITE',
    };
  }
  return {
    title: 'Support is needed for handover',
    body: 'A primary guardian or Kevrando Support must verify this handover before account access can change.',
    action: 'SUPPORT',
    label: 'Contact Kevrando Support about account handover',
    href: { pathname: '/help-support', params: { from } },
  };
}
