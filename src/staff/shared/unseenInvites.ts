import { useSyncExternalStore } from 'react';

import { type StaffInvite, type StaffMember } from '@/core/api/records/staff';
import { watchLoginEnd } from '@/core/device/traces';
import { createStore } from '@/core/store';

type Unseen = {
  academyId: string;
  /** Whom the token is for: somebody else's would give them another person's login. */
  invited: Pick<StaffMember, 'email' | 'phone'>;
  invite: StaffInvite;
  isOver: () => boolean;
};

const { getState, change, subscribe } = createStore<{ all: Unseen[] }>({ all: [] });

/**
 * An invitation's token comes once, perhaps after the manager has left the form: it stays until somebody has seen it, in
 * memory, and for this login alone. That may end before the answer comes, so this is called before anything is sent.
 */
export function expectInvite(academyId: string, invited: Unseen['invited']) {
  const isOver = watchLoginEnd();
  return (invite: StaffInvite) => {
    const all = [...getState().all, { academyId, invited, invite, isOver }];
    if (invite.invite_token) change({ all: all.filter((unseen) => !unseen.isOver()) });
  };
}

export const forgetInvite = (invite: StaffInvite) =>
  change({ all: getState().all.filter((unseen) => unseen.invite !== invite) });

/** Whether nobody has closed it yet, neither where it was made nor on the staff list. */
export const useIsUnseen = (invite: StaffInvite | undefined) =>
  useSyncExternalStore(subscribe, getState).all.some((unseen) => unseen.invite === invite);

/** The oldest of the academy whose token nobody has seen yet. */
export function useUnseenInvite(academyId: string | undefined) {
  const { all } = useSyncExternalStore(subscribe, getState);
  return all.find((unseen) => unseen.academyId === academyId && !unseen.isOver());
}
