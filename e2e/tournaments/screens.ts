import { type ScreensIn } from '@e2e/phone/tour';

export const player: ScreensIn = () => ({
  guardian: ['/events'],
  player: ['/events', '/events > My Events'],
});
