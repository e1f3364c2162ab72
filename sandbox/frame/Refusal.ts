import type { ContentfulStatusCode } from 'hono/utils/http-status';

/**
 * Thrown anywhere while a request is answered: the answer is then this status and `{ error, message, ...more }`.
 * 400 a missing or wrong field, 401 no valid token, 403 no right, 404 no such record.
 */
export class Refusal extends Error {
  constructor(
    readonly status: ContentfulStatusCode,
    message: string,
    readonly more: Record<string, unknown> = {},
  ) {
    super(message);
  }

  get body(): Record<string, unknown> {
    return { error: this.message, message: this.message, ...this.more };
  }
}

/** Returns the value. If there is none, the request is answered with a 404. */
export function found<Value>(value: Value | undefined, what = 'record'): Value {
  if (value === undefined) throw new Refusal(404, `There is no such ${what}`);
  return value;
}
