import { type ParamKeys } from 'hono/types';
import { z } from 'zod';

import { type Caller } from '@backend/domain/tokens';
import { Refusal, RefusedToken } from '@backend/refusal';
import { type State } from '@backend/state';

/** One operation of the API, ready to be called. */
export type Operation = {
  method: string;
  path: string;
  answer: (call: Call) => unknown;
};

type Call = {
  state: State;
  /** Whose access token came along; none for a visitor. */
  caller?: Caller;
  params: Record<string, string>;
  query: Record<string, string>;
  body: unknown;
};

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

/** What a request may carry. Anything else in it is refused, and so is anything that is missing. */
type Takes = {
  query?: z.ZodRawShape;
  /** The body's fields, or a check of its own for a body with several forms. */
  body?: z.ZodRawShape | z.ZodType;
};

type Checked<Part> = Part extends z.ZodType
  ? z.output<Part>
  : Part extends z.ZodRawShape
    ? z.output<z.ZodObject<Part>>
    : undefined;

type Asked<Request, T extends Takes> = {
  state: State;
  params: Record<ParamKeys<Request>, string>;
  query: Checked<T['query']>;
  body: Checked<T['body']>;
};

/**
 * Makes the operations of a namespace, a line or few each: the request, what it takes, and its answer.
 *
 *     signedIn('GET /players/:playerId/history', {}, ({ state, login, params }) => historyOf(state, login, params.playerId)),
 *
 * An answer without a value is a 204, and a `Refusal` thrown on the way is the failure that the app reads.
 */
const operationFor =
  <Admitted>(admit: (caller?: Caller) => Admitted) =>
  <const Request extends `${Method} /${string}`, T extends Takes>(
    request: Request,
    takes: T,
    answer: (asked: Asked<Request, T> & Admitted) => unknown,
  ): Operation => {
    const [method = '', path = ''] = request.split(' ');
    const query = z.strictObject(takes.query ?? {});
    const body = takes.body instanceof z.ZodType ? takes.body : takes.body ? z.strictObject(takes.body) : z.undefined();
    return {
      method,
      path,
      answer: ({ state, caller, params, ...sent }) => {
        const admitted = admit(caller);
        const checked = { query: check('query', query, sent.query), body: check('body', body, sent.body) };
        // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- the checks have just made sure of it
        return answer({ state, params, ...checked, ...admitted } as Asked<Request, T> & Admitted);
      },
    };
  };

/** An operation for everyone, signed in or not. */
export const anyone = operationFor((caller): Partial<Caller> => ({ ...caller }));

/** An operation for those who are signed in: it knows their `login`. */
export const signedIn = operationFor((caller): Caller => {
  if (!caller) throw new RefusedToken();
  return caller;
});

function check(part: 'query' | 'body', schema: z.ZodType, sent: unknown) {
  const { success, data, error } = schema.safeParse(sent);
  if (success) return data;
  const errors = error.issues.map(({ path, message }) => ({ loc: [part, ...path], msg: message }));
  throw new Refusal(422, `The request's ${part} was refused.`, { errors });
}
