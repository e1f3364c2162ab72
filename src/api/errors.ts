import axios from 'axios';

import { cleanReport } from '@/app/utils/cleanReport';
import { crashReports } from '@/platform/crashReports';

/** What callers may keep of a failed request: the answer, else the request, else the message. */
export function sanitizeRequestError(error: unknown): unknown {
  if (axios.isAxiosError(error)) {
    if (error.response) return { data: error.response.data, status: error.response.status };
    if (error.request) return error.request;
  }
  return (Object(error) as Partial<Error>).message ?? '';
}

/** Reports an exception without headers, bodies and queries; a missing record is no exception. */
export function logException(error: unknown, extra?: unknown): void {
  try {
    if (!(error instanceof Error)) return;
    if (axios.isAxiosError(error) && error.response?.status === 404) return;
    crashReports.capture(cleanReport(error), extra === undefined ? undefined : { data: cleanReport(extra) });
  } catch {
    // A report that cannot be made must not disturb whoever wanted to make it.
  }
}
