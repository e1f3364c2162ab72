import { logException } from '@/api/errors';
import { http } from '@/api/http';
import { pathSegment, toQuery } from '@/api/query';
import { config } from '@/app/config';
import { clientInfo } from '@/services/reviews/clientInfo';
import type { ReviewRecord } from '@/state/records/review';

/** Until then every review was rewarded with the same sum. */
const variableRewardsStart = Date.parse('2022-10-20T14:00:00Z');

type ImpactStatus = 'deleted' | 'ineligible' | 'beforeVariableRewards' | 'credited' | 'pending';

/** What a review has earned for its author, by its record as the server has it now. */
export function impactStatusOf({ status, createdAt, isCredited }: Partial<ReviewRecord>): ImpactStatus {
  if (status === 'deleted' || status === 'ineligible') return status;
  if (createdAt && Date.parse(createdAt) < variableRewardsStart) return 'beforeVariableRewards';
  return isCredited ? 'credited' : 'pending';
}

/** The record as the server has it now, or undefined if it cannot be fetched. */
export async function fetchReviewAnew(reviewId: string): Promise<ReviewRecord | undefined> {
  try {
    const { data } = await http.get(`${config.api.reviews}${pathSegment(reviewId)}?${toQuery(clientInfo)}`);
    return data || undefined;
  } catch (error) {
    logException(error);
    return undefined;
  }
}
