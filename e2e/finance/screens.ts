/*
 * Names the screens about money to visit for each kind of partner, where the text after ` > ` is
 * what gets pressed on the screen to reach a further view.
 */
import { type ScreensIn } from '@e2e/phone/tour';

export const partner: ScreensIn = () => ({
  owner: [
    '/partner-payments',
    '/partner-payments > Settlements',
    '/partner-payments > Status: All',
    '/partner-payments > All dates',
    '/partner-payments > Request payout',
    '/partner-payout-account',
    '/partner-payout-account > CHANGE PAYOUT ACCOUNT',
  ],
  ownerOfTwo: [
    '/partner-payments',
    '/partner-payout-account',
    '/partner-cash-requests',
    '/partner-cash-requests > REJECT',
    '/partner-cash-requests > REFUNDED',
  ],
  admin: ['/partner-payments', '/partner-cash-requests'],
});
