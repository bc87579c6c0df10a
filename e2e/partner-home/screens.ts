import { type ScreensIn } from '@e2e/phone/tour';

export const partner: ScreensIn = () => ({
  owner: [
    '/home',
    '/home > Get started',
    '/profile',
    '/profile > Update profile image',
    '/profile > Preview academy background image',
    '/profile > LOG OUT',
    '/partner-more-section?section=academy',
    '/partner-more-section?section=governance',
    '/partner-more-section?section=account',
  ],
  ownerOfTwo: [
    '/home > Get started',
    '/home > Academy workspace',
    '/profile',
    '/partner-more-section?section=workspaces',
  ],
  admin: ['/home', '/profile', '/partner-more-section?section=finance'],
  coach: ['/home', '/profile', '/partner-more-section?section=activities'],
  independentCoach: [
    '/home',
    '/profile',
    '/partner-more-section?section=workspaces',
    '/partner-more-section?section=unknown',
  ],
});
