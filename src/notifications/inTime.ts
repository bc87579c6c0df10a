import { within } from '@/core/within';

/** In ms. */
const PATIENCE = 2000;

/** The backend's copy of a notification may lead further than what the phone knows, but nobody waits long for it. */
export const inTime = <Answer>(answer: Promise<Answer>) => within(PATIENCE, answer).catch(() => undefined);
