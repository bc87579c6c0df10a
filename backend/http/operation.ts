import { type ParamKeys } from 'hono/types';
import { z } from 'zod';

import { academyConcerned, memberWith, type Right } from '@backend/domain/rights';
import { type Caller } from '@backend/domain/tokens';
import { Refusal, RefusedToken } from '@backend/refusal';
import { type State } from '@backend/state';

/** One operation of the API, ready to be called. */
export type Operation<Answer = unknown> = {
  method: string;
  path: string;
  /** Refuses what it doesn't take. */
  check: (sent: Pick<Call, 'query' | 'body'>) => unknown;
  answer: (call: Call) => Answer | Promise<Answer>;
};

type Call = {
  state: State;
  /** Whose access token came along; none for a visitor. */
  caller?: Caller;
  params: Record<string, string>;
  query: Record<string, string>;
  body: unknown;
};

/**
 * What the operations of a namespace answer, by the names that the app's client gives them: all that it reads.
 *
 *     export const playerApi = { listMine: signedIn('GET /players/me', …) } satisfies Answers<typeof client>;
 */
export type Answers<Client> = {
  [Name in keyof Client]?: Client[Name] extends (...args: never[]) => Promise<infer Answer>
    ? OneOrMore<Operation<Answer>>
    : never;
};

/** A client's function may choose between several requests. */
type OneOrMore<Item> = Item | Item[];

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
  <Admitted>(admit: (call: Call) => Admitted) =>
  <const Request extends `${Method} /${string}`, T extends Takes, Answer>(
    request: Request,
    takes: T,
    answer: (asked: Asked<Request, T> & Admitted) => Answer | Promise<Answer>,
  ): Operation<Answer> => {
    const [method = '', path = ''] = request.split(' ');
    const query = z.strictObject(takes.query ?? {});
    const body = takes.body instanceof z.ZodType ? takes.body : takes.body ? z.strictObject(takes.body) : z.undefined();
    const check = (sent: Pick<Call, 'query' | 'body'>) => ({
      query: checkPart('query', query, sent.query),
      body: checkPart('body', body, sent.body),
    });
    return {
      method,
      path,
      check,
      answer: (call) => {
        const admitted = admit(call);
        // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- the check has just made sure of it
        const asked = { state: call.state, params: call.params, ...check(call) } as Asked<Request, T>;
        return answer({ ...asked, ...admitted });
      },
    };
  };

/** An operation for everyone, signed in or not. */
export const anyone = operationFor(({ caller }): Partial<Caller> => ({ ...caller }));

const required = (caller?: Caller) => {
  if (!caller) throw new RefusedToken();
  return caller;
};

/** An operation for those who are signed in: it knows their `login`. */
export const signedIn = operationFor(({ caller }) => required(caller));

/**
 * An operation for those of an academy's staff who have one of these roles or permissions, or for all of them. The
 * owner may do everything. It knows the `academy` that the request names, itself or by something of it, and the
 * `member`.
 *
 *     staffWith('manage_plans')('POST /academies/:academyId/plans', { body }, ({ state, academy, body }) => …)
 */
export const staffWith = (...rights: Right[]) =>
  operationFor(({ state, caller, params, body }) => {
    const { login, signInId } = required(caller);
    const academy = academyConcerned(state, params, body);
    const member = memberWith(state, login, academy, rights);
    if (!member) throw new Refusal(403, 'You may not do this at this academy.');
    return { login, signInId, academy, member };
  });

function checkPart(part: 'query' | 'body', schema: z.ZodType, sent: unknown) {
  const { success, data, error } = schema.safeParse(sent);
  if (success) return data;
  const errors = error.issues.map(({ path, message }) => ({ loc: [part, ...path], msg: message }));
  throw new Refusal(422, `The request's ${part} was refused.`, { details: { errors } });
}
