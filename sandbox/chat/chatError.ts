import type { ContentfulStatusCode } from 'hono/utils/http-status';

import { Refusal } from '../frame/Refusal';

/** A refusal in the chat service's own words: its clients decide by the code whether to try again. */
export const chatError = (status: ContentfulStatusCode, code: number, message: string): Refusal =>
  new Refusal(status, message, { code, StatusCode: status, duration: '0.00ms', more_info: '', details: [] });
