import { APP_VARIANT } from '@/core/config';
import { parseJson } from '@/core/parseJson';
import { createQueue } from '@/platform/queue';
import { deleteText, readText, writeText } from '@/platform/secureStore';

/** The presses on notifications that this installation has acted on, over all of its runs. */

const key = `kevrando.${APP_VARIANT}.handled-notification-responses`;
/** Where earlier versions kept the last one alone. */
const LEGACY_KEY = `kevrando.${APP_VARIANT}.last-handled-notification-response`;
const LONGEST = 64;

const inTurn = createQueue();

/** Sees all that was remembered before the call. */
export const hasHandledNotificationResponse = (response: string) =>
  inTurn(async () => (await readHandledResponseHistory()).includes(response));

export const rememberHandledNotificationResponse = (response: string) =>
  inTurn(async () => {
    const others = (await readHandledResponseHistory()).filter((other) => other !== response);
    await writeText(key, JSON.stringify([response, ...others].slice(0, LONGEST)));
    await deleteText(LEGACY_KEY).catch(() => undefined);
  });

/** The newest first. */
async function readHandledResponseHistory() {
  const [text, legacy] = await Promise.all([readText(key), readText(LEGACY_KEY)]);
  const stored = parseJson(text);
  const responses = Array.isArray(stored)
    ? stored.filter((response): response is string => typeof response === 'string' && response !== '').slice(0, LONGEST)
    : [];
  return legacy && !responses.includes(legacy) ? [...responses, legacy] : responses;
}
