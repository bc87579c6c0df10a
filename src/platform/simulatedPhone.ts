import { router } from 'expo-router';

import { type PickedImage } from './images';
import { type Position } from './location';
import { type PaymentSheetOptions } from './paymentSheet';
import { type PushResponse } from './push';
import { randomId } from './randomId';

/** What the app has been told, or will be when it asks. After a refusal on request it may ask again. */
type PermissionSwitch = 'granted' | 'granted on request' | 'refused on request' | 'refused';

/**
 * The phone that a browser stands in for. Its switches, and what the app did to it, are on the global object `phone`,
 * for tests and for people at the console. Values that are there before the app starts hold.
 *
 *     phone.position = { latitude: 18.56, longitude: 73.79 };
 *     phone.locationPermission = 'refused';
 */
const factory = {
  /** Whether the app believes to run on a real device; only there it asks for notifications. */
  isPhysicalDevice: false,
  /** As if the user had left the app and come back. */
  returnToForeground() {
    document.dispatchEvent(new Event('visibilitychange'));
  },

  /** What takes the back action before the screens do, unless it answers false; the newest is the last. */
  backActions: [] as (() => boolean | void)[],
  goBack() {
    const paymentSheet = document.querySelector<HTMLDialogElement>('dialog[aria-label=Payment]');
    if (paymentSheet) {
      paymentSheet.close();
      return;
    }
    // A dialog lies over all screens, and closes by this key. One that is closing already is inert.
    if (document.querySelector('[role=dialog]:not([inert] *), [role=alertdialog]')) {
      document.body.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }));
      return;
    }
    if (phone.backActions.findLast((act) => act() !== false)) return;
    if (router.canGoBack()) router.back();
    else history.back();
  },

  /** What the phone has asked its user for the app, by the names of the switches, in order. */
  questions: [] as string[],

  locationPermission: 'granted on request' as PermissionSwitch,
  locationServices: 'on' as 'on' | 'on after request' | 'off',
  /** Where the phone is, instead of the browser's position. A promise lets the app wait, or fails. */
  position: undefined as Position | Promise<Position> | undefined,
  /** What the phone remembers, at first nothing. */
  lastPosition: undefined as Position | undefined,

  /** Links, screens of Android by their names, and "app-settings:". */
  openedLinks: [] as string[],
  /** What nothing on the phone can open, by its first letters, as "mailto:" or "android.settings.". */
  unknownLinks: [] as string[],

  cameraPermission: 'granted on request' as PermissionSwitch,
  /** Photos open without a question, unless they have been refused. */
  libraryPermission: 'granted on request' as PermissionSwitch | 'limited',
  /** The image of a pick during which the system ended the app. */
  pendingImage: undefined as PickedImage | undefined,
  /** With it the camera and the library refuse to open. */
  imageFailure: undefined as Error | undefined,

  hasDocumentViewer: true,
  openedDocuments: [] as string[],
  sharedFiles: [] as { address: string; title: string }[],
  /** Whether the user closes the share sheet without sharing. */
  dismissesSharing: false,
  paymentSheets: [] as PaymentSheetOptions[],

  notificationPermission: 'granted on request' as PermissionSwitch,
  /** The channels and categories that the app has set up, by id, and how notifications show in the foreground. */
  notificationSetup: {} as Record<string, unknown>,
  /** The notifications that have arrived, and wait outside of the app. */
  notificationTray: [] as string[],
  pushToken: 'token-of-the-simulated-phone',
  heldResponse: undefined as PushResponse | undefined,
  pushEvents: new EventTarget(),
  /** Presses a notification with these data, or its button `actionId`. */
  pressNotification(data: Record<string, unknown>, actionId = 'press') {
    phone.heldResponse = { actionId, requestId: randomId(), data };
    phone.pushEvents.dispatchEvent(new CustomEvent('response', { detail: phone.heldResponse }));
  },
  changePushToken(token: string) {
    phone.pushToken = token;
    phone.pushEvents.dispatchEvent(new Event('token'));
  },
};

export type SimulatedPhone = typeof factory;

const place = globalThis as { phone?: Partial<SimulatedPhone> };
export const phone: SimulatedPhone = Object.assign(factory, place.phone);
place.phone = phone;
