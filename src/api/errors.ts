import axios from 'axios';

import { cleanReport } from '@/app/utils/cleanReport';
import { crashReports } from '@/platform/crashReports';

/** What may be reported of a failed request: no headers and no bodies. */
export function sanitizeRequestError(error: unknown): object {
  if (!axios.isAxiosError(error)) return { message: (Object(error) as Partial<Error>).message ?? '' };
  const { config, response, code } = error;
  return { method: config?.method, url: config?.url, ...(response ? { status: response.status } : { code }) };
}

/** The status of the server's answer, if there was an answer. Errors of the query cache have a `status` themselves. */
export const statusOf = (error: unknown): number | undefined =>
  (Object(axios.isAxiosError(error) ? error.response : error) as { status?: number }).status;

export const isNotFound = (error: unknown): boolean => statusOf(error) === 404;

/** Whether a read failed because there is no such record. After an empty answer, `read` returns no error at all. */
export const isMissing = (error: unknown): boolean => error == null || isNotFound(error);

/** Reports an exception without headers, bodies and queries; a missing record is no exception. */
export function logException(error: unknown, extra?: unknown): void {
  try {
    if (!(error instanceof Error)) return;
    if (isNotFound(error)) return;
    crashReports.capture(cleanReport(error), extra === undefined ? undefined : { data: cleanReport(extra) });
  } catch {
    // A failing report must not disturb its caller.
  }
}
