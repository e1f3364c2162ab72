import type { ContentfulStatusCode } from 'hono/utils/http-status';

import { Refusal } from '../frame/Refusal';

/** An error in the chat service's format. Its clients decide by the code whether to try again. */
export const chatError = (status: ContentfulStatusCode, code: number, message: string): Refusal =>
  new Refusal(status, message, { code, StatusCode: status, duration: '0.00ms', more_info: '', details: [] });
