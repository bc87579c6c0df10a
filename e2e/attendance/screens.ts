import { type ScreensIn } from '@e2e/phone/tour';

export const partner: ScreensIn = () => ({ coach: ['/batches', '/batches > History'] });
