/*
 * Stands in for the notification service: settings and notifications are plain fields of `phone`,
 * and its `pushEvents` carry presses and token changes to listeners. The type comes from the real
 * service, so both must offer the same methods.
 */
import { type PushResponse, type PushService } from './push';
import { readPermission, requestPermission } from './simulatedPermission';
import { phone } from './simulatedPhone';

export const loadPushService = async (): Promise<PushService> => simulatedService;

const simulatedService: PushService = {
  permission: () => readPermission('notificationPermission'),
  requestPermission: () => requestPermission('notificationPermission'),

  async setChannel(id, channel) {
    phone.notificationSetup[id] = channel;
  },
  async setForegroundPresentation(presentation) {
    phone.notificationSetup.foreground = presentation;
  },
  async setCategory(id, buttons) {
    phone.notificationSetup[id] = buttons;
  },

  // `phone.pressNotification` sets `heldResponse` before it sends the event, so a response that a
  // listener got is still held until it is cleared.
  onResponse: (listener) => listen('response', (event) => listener((event as CustomEvent<PushResponse>).detail)),
  heldResponse: async () => phone.heldResponse,
  async clearHeldResponse() {
    phone.heldResponse = undefined;
  },

  async dismissAll() {
    phone.notificationTray = [];
  },

  deviceToken: async () => phone.pushToken,
  onTokenChange: (listener) => listen('token', () => listener()),
};

function listen(event: string, listener: (event: Event) => void) {
  phone.pushEvents.addEventListener(event, listener);
  // Removal works only with the same function that was added, hence the closure.
  return () => phone.pushEvents.removeEventListener(event, listener);
}
