import { type ScreensIn } from '@e2e/phone/tour';

export const partner: ScreensIn = () => ({
  owner: ['/partner-staff', '/partner-staff > Options for Ravi Shah'],
  admin: ['/partner-staff'],
});
