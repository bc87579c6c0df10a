import { type NotificationResponse } from 'expo-notifications';

import { withSystemDialog } from './appState';
import { type Permission } from './permission';

type PushChannel = { name: string; vibrationPattern: number[]; lightColor: string };
type PushPresentation = { banner: boolean; list: boolean; sound: boolean; badge: boolean };
type PushButton = { id: string; title: string; needsUnlock: boolean; isDestructive: boolean; opensApp: boolean };
/** A press on a notification, or on one of its buttons, which the action then names. */
export type PushResponse = { actionId: string; requestId?: string; data: Record<string, unknown> };

export type PushService = Awaited<ReturnType<typeof loadPushService>>;

/** The package starts to work as soon as it is loaded, so that is left to whoever needs it: never at the app's start. */
export async function loadPushService() {
  const Notifications = await import('expo-notifications');
  return {
    permission: async () => toPermission(await Notifications.getPermissionsAsync()),
    requestPermission: async () => toPermission(await withSystemDialog(Notifications.requestPermissionsAsync)),

    /** Creates or updates a channel of high importance. It has the phone's own sound, as no other is named. */
    async setChannel(id: string, channel: PushChannel) {
      const importance = Notifications.AndroidImportance.HIGH;
      await Notifications.setNotificationChannelAsync(id, { ...channel, importance });
    },

    /** How notifications show that arrive while the app is in the foreground. */
    async setForegroundPresentation({ banner, list, sound, badge }: PushPresentation) {
      const behavior = {
        shouldShowBanner: banner,
        shouldShowList: list,
        shouldPlaySound: sound,
        shouldSetBadge: badge,
      };
      Notifications.setNotificationHandler({ handleNotification: async () => behavior });
    },

    /** Notifications of the category carry these buttons. */
    async setCategory(id: string, buttons: PushButton[]) {
      const actions = buttons.map((button) => ({
        identifier: button.id,
        buttonTitle: button.title,
        options: {
          isAuthenticationRequired: button.needsUnlock,
          isDestructive: button.isDestructive,
          opensAppToForeground: button.opensApp,
        },
      }));
      await Notifications.setNotificationCategoryAsync(id, actions);
    },

    /** Answers how to stop listening, as does `onTokenChange`. */
    onResponse(listener: (response: PushResponse) => void) {
      const subscription = Notifications.addNotificationResponseReceivedListener((response) =>
        listener(toResponse(response)),
      );
      return () => subscription.remove();
    },

    /** The last response, also when it was given before anyone listened; the phone holds it until it is cleared. */
    async heldResponse() {
      const response = Notifications.getLastNotificationResponse();
      return response ? toResponse(response) : undefined;
    },

    async clearHeldResponse() {
      Notifications.clearLastNotificationResponse();
    },

    /** Takes away those that the phone still shows. */
    async dismissAll() {
      await Notifications.dismissAllNotificationsAsync();
    },

    deviceToken: async (projectId: string) => (await Notifications.getExpoPushTokenAsync({ projectId })).data,

    onTokenChange(listener: () => void) {
      // The phone also reports the token each time that it is read; a listener that reads it would never come to rest.
      let known: unknown;
      const subscription = Notifications.addPushTokenListener(({ data }) => {
        if (data === known) return;
        known = data;
        listener();
      });
      return () => subscription.remove();
    },
  };
}

const toPermission = ({ granted, canAskAgain }: Permission): Permission => ({ granted, canAskAgain });

const toResponse = ({ actionIdentifier, notification: { request } }: NotificationResponse): PushResponse => ({
  actionId: actionIdentifier,
  requestId: request.identifier,
  data: request.content.data ?? {},
});
