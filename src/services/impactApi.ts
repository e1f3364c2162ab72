/*
 * Fetches the summary with one GET to the configured path and passes the response body on
 * unchanged.
 */
import { config } from '@/app/config';
import type { ImpactSummary } from '@/state/records/impact';

import { http } from './http';

/** The viewer's impact credits and donations. */
export async function getUserImpact(): Promise<ImpactSummary> {
  const { data } = await http.get<ImpactSummary>(config.api.v2.impact);
  return data;
}
