import { STATUS_CODES } from 'node:http';

import { type ContentfulStatusCode } from 'hono/utils/http-status';

/** Thrown wherever a rule says no; the user reads its message. */
export class Refusal extends Error {
  readonly code: string;

  constructor(
    readonly status: ContentfulStatusCode,
    message: string,
    readonly details?: object,
  ) {
    super(message);
    this.code = (STATUS_CODES[status] ?? 'failure').toLowerCase().replaceAll(' ', '_');
  }
}

/** The only refusal that tells the app to renew its access token, or to sign out. */
export class RefusedToken extends Refusal {
  constructor() {
    super(401, 'Your session has ended. Sign in again.');
  }
}
