import { setTimeout } from 'node:timers/promises';

import { type ContentfulStatusCode } from 'hono/utils/http-status';

import { Refusal } from '@backend/refusal';

/** May answer what a request gets in place of its answer. */
type Disturb = () => Promise<Response | void> | void;

export type Disturbances = ReturnType<typeof createDisturbances>;

/**
 * What a test does to the requests that match, until it calls the function that it gets back:
 *
 *     const recover = server.fail('GET /academies/*', 503);
 *
 * A star stands for any text, slashes too; the query doesn't count.
 */
export function createDisturbances() {
  const disturbances = new Set<{ matches: (request: string) => boolean; disturb: Disturb }>();

  const add = (requests: string, disturb: Disturb) => {
    const pattern = new RegExp(`^${requests.split('*').map(literally).join('.*')}$`);
    const entry = { matches: (request: string) => pattern.test(request), disturb };
    disturbances.add(entry);
    return () => void disturbances.delete(entry);
  };

  return {
    meet: async (request: string) => {
      const answers = [];
      for (const { matches, disturb } of disturbances) if (matches(request)) answers.push(await disturb());
      return answers.find((answer) => answer !== undefined);
    },

    /** Answers them later. */
    delay: (requests: string, milliseconds: number) => add(requests, () => setTimeout(milliseconds)),

    /** Does nothing of what they ask. */
    fail: (requests: string, status: ContentfulStatusCode = 500, message = 'The server could not do that.') =>
      add(requests, () => {
        throw new Refusal(status, message);
      }),

    /** Does what the next of them asks, but its answer breaks off on the way. */
    loseAnswer: (requests: string) => {
      const stop = add(requests, async () => {
        stop();
        return new Response('{', { headers: { 'Content-Length': '2', Connection: 'close' } });
      });
    },

    /** Leaves them without an answer; once released, they are answered after all. */
    hang: (requests: string) => {
      const waiting: (() => void)[] = [];
      const stop = add(requests, () => new Promise<void>((resolve) => waiting.push(resolve)));
      return () => {
        stop();
        for (const answer of waiting) answer();
      };
    },
  };
}

const literally = (text: string) => text.replaceAll(/[.+?^${}()|[\]\\]/g, String.raw`\$&`);
