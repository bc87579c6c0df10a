/** A call of an operation, and the request that it must send. */
export type ExpectedRequest = {
  operation: unknown;
  call: () => Promise<unknown>;
  sent: { request: string; body?: object; accessToken?: string; timeoutMs: number };
};

/** The access token of every call in the tables. A call that gets it must send it, any other must send none. */
export const accessToken = 'access-token';

/**
 * A row of a table: operation, arguments, method with path and query, body, and the time-out where it is a special one.
 *
 *     sends(academyApi.listBranches, ['a/1', accessToken], 'GET /academies/a%2F1/branches'),
 */
export const sends = <Args extends unknown[]>(
  operation: (...args: Args) => Promise<unknown>,
  args: NoInfer<Args>,
  request: string,
  body?: object,
  timeoutMs = 30_000,
): ExpectedRequest => ({
  operation,
  call: () => operation(...args),
  sent: { request, body, accessToken: args.find((value) => value === accessToken) as string | undefined, timeoutMs },
});
