import { type Route } from '@/core/navigation/routes';
import { type AuthSession } from '@/core/session/authSession';
import { type PushResponse, type PushService } from '@/platform/push';

import {
  consumeNotificationResponse,
  isAddressedTo,
  STAFF_INVITE_ACCEPT_ACTION,
  STAFF_INVITE_DECLINE_ACTION,
  STAFF_INVITE_NOTIFICATION_CATEGORY,
} from './notificationResponses';
import { stopAt, withPushService } from './withPushService';

let hasPresentation = false;
let categories: Promise<void> | undefined;

/** Both last for the whole run of the app. */
async function configure(push: PushService) {
  if (!hasPresentation) {
    await push.setForegroundPresentation({ banner: true, list: true, sound: true, badge: false });
    hasPresentation = true;
  }
  const button = { needsUnlock: true, opensApp: true };
  categories ??= push
    .setCategory(STAFF_INVITE_NOTIFICATION_CATEGORY, [
      { id: STAFF_INVITE_ACCEPT_ACTION, title: 'Accept', isDestructive: false, ...button },
      { id: STAFF_INVITE_DECLINE_ACTION, title: 'Reject', isDestructive: true, ...button },
    ])
    .catch(() => {
      categories = undefined;
    });
}

/** Whose screens have been opened. The phone may report a press twice: live, and as the one that it holds. */
const opened = new WeakSet<Promise<unknown>>();

type Reader = {
  session: () => AuthSession | undefined;
  /** Whoever signs in later may be another one than who pressed what the phone still holds. */
  wasSignedInAtStart: boolean;
  /** Opens the screen that the user has asked for. */
  open: (route: Route) => void;
};

/** Follows what the user presses on notifications, also the press that has started the app. */
export const followNotificationResponses = ({ session, wasSignedInAtStart, open }: Reader) =>
  withPushService(async (push, end) => {
    const follow = async (response: PushResponse) => {
      const reader = session();
      if (!reader || end.aborted) return;
      const handling = consumeNotificationResponse(response, push, reader);
      if (opened.has(handling)) return;
      opened.add(handling);
      const route = await handling;
      if (route) open(route);
    };

    await configure(push);
    if (end.aborted) return;
    stopAt(end, push.onResponse(follow));
    const held = await push.heldResponse();
    if (!held || end.aborted) return;
    const reader = session();
    // Of an old message nobody knows where it leads by now.
    const leads = String(held.data.navigationVersion) === '1';
    const counts = leads && (wasSignedInAtStart || (reader && (await isAddressedTo(held, reader))));
    if (end.aborted) return;
    if (counts) void follow(held);
    else await push.clearHeldResponse().catch(() => undefined);
  });
