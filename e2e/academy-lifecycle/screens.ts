import { requestClosure, endClosure } from '@backend/domain/academyClosures';
import { requestTransfer } from '@backend/domain/ownershipRequests';
import { inviteOwner } from '@backend/domain/ownershipTransfers';
import { academyId } from '@backend/seed/academies';
import { cast } from '@backend/seed/logins';
import { recordOf, type State } from '@backend/state';
import { type ScreensIn } from '@e2e/phone/tour';

/** An academy was to be closed, and another one is to pass to its coach. */
function changeHands(state: State) {
  const owner = recordOf(state.logins, cast.owner.login.id);
  const monsoon = recordOf(state.academies, academyId('monsoon'));
  requestClosure(state, owner, monsoon, {
    confirmation_name: monsoon.name,
    reason: 'The turf is sold to a car park.',
    last_service_date: state.clock.date(20),
  });
  endClosure(state, monsoon, { status: 'rejected', reason: 'Please talk to your players first.', by: 'Kevrando' });
  const { full_name, email, phone } = recordOf(state.logins, cast.coach.login.id);
  requestTransfer(state, owner, monsoon, {
    recipient_full_name: full_name,
    recipient_email: email ?? '',
    recipient_phone: phone ?? '',
    previous_owner_action: 'academy_admin',
    reason: 'I move to the mountains.',
  });
  return { closure: state.closures.at(-1)!, invitation: inviteOwner(state, state.ownershipRequests.at(-1)!) };
}

export const partner: ScreensIn = (state) => {
  const { closure, invitation } = changeHands(state);
  return {
    ownerUnderReview: ['/academy-under-review', '/academy-under-review > Withdraw application'],
    rejectedOwner: ['/academy-under-review'],
    closingOwner: ['/academy-closure', '/academy-closure > VIEW CLOSURE REQUEST HISTORY'],
    owner: [
      '/academy-closure',
      `/academy-closure?closureRequestId=${closure.id}`,
      '/academy-ownership',
      '/ownership-transfer-history',
      `/ownership-transfer-record?transferId=${invitation.id}`,
    ],
    ownerOfTwo: ['/academy-ownership'],
    coach: [`/ownership-transfer?transferId=${invitation.id}`],
    visitor: ['/ownership-transfer', `/ownership-transfer?token=${invitation.token}`],
  };
};
