import { type ScreensIn } from '@e2e/phone/tour';

export const partner: ScreensIn = () => ({ coach: ['/players', '/players > Minors'], ownerOfTwo: ['/players'] });
