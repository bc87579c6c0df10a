import { STATUS_CODES } from 'node:http';

import { type ContentfulStatusCode } from 'hono/utils/http-status';

type Particulars = {
  /** For the app to tell it from others of its status. */
  code?: string;
  details?: object;
};

/** Thrown wherever a rule says no; the user reads its message. */
export class Refusal extends Error {
  readonly code: string;
  readonly details?: object;

  constructor(
    readonly status: ContentfulStatusCode,
    message: string,
    { code, details }: Particulars = {},
  ) {
    super(message);
    this.code = code ?? (STATUS_CODES[status] ?? 'failure').toLowerCase().replaceAll(' ', '_');
    this.details = details;
  }
}

/** The only refusal that tells the app to renew its access token, or to sign out. */
export class RefusedToken extends Refusal {
  constructor() {
    super(401, 'Your session has ended. Sign in again.');
  }
}
