import axios from 'axios';

import { cleanReport } from '@/app/utils/cleanReport';
import { crashReports } from '@/platform/crashReports';

/** What callers may keep of a failed request: neither who asked nor what was sent and answered. */
export function sanitizeRequestError(error: unknown): object {
  if (!axios.isAxiosError(error)) return { message: (Object(error) as Partial<Error>).message ?? '' };
  const { config, response, code } = error;
  return { method: config?.method, url: config?.url, ...(response ? { status: response.status } : { code }) };
}

/** With which status the server has answered, if it has; what the query cache fails with tells that by itself. */
export const statusOf = (error: unknown): number | undefined =>
  (Object(axios.isAxiosError(error) ? error.response : error) as { status?: number }).status;

/** Whether the server knows nothing under an address. */
export const isNotFound = (error: unknown): boolean => statusOf(error) === 404;

/** Whether a read failed because there is nothing: an empty answer says the same as a 404. */
export const isMissing = (error: unknown): boolean => error == null || isNotFound(error);

/** Reports an exception without headers, bodies and queries; a missing record is no exception. */
export function logException(error: unknown, extra?: unknown): void {
  try {
    if (!(error instanceof Error)) return;
    if (isNotFound(error)) return;
    crashReports.capture(cleanReport(error), extra === undefined ? undefined : { data: cleanReport(extra) });
  } catch {
    // A report that cannot be made must not disturb whoever wanted to make it.
  }
}
