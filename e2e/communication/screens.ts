import { type ScreensIn } from '@e2e/phone/tour';

export const player: ScreensIn = () => ({
  guardian: ['/help-support', '/help-support > Quick help > My payment is still pending'],
  newcomer: ['/help-support'],
});

export const partner: ScreensIn = () => ({
  ownerOfTwo: ['/help-support', '/help-support > VIEW ALL 50 TICKETS'],
  independentCoach: ['/help-support > Quick help'],
});
