/*
 * Puts the inbox on the tour, as a guardian and as an owner see it.
 */
import { type ScreensIn } from '@e2e/phone/tour';

export const player: ScreensIn = () => ({ guardian: ['/notifications'] });
export const partner: ScreensIn = () => ({ owner: ['/notifications'] });
