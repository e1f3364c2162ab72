import { makeRetryPlan } from '@/api/retryPlan';
import { currentSession } from '@/api/session/session';

const plan = makeRetryPlan();

/** One planned try at a time, for as long as the member is logged in. */
export const planRetry = (delay: number, retry: () => void): void => plan(delay, retry, currentSession().signal);
