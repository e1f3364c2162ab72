import { makeRetryPlan } from '@/api/retryPlan';
import { currentSession } from '@/api/session/session';

const plan = makeRetryPlan();

/** Schedules the next try to fetch the viewer, in place of an earlier one. A log-out cancels it. */
export const planRetry = (delay: number, retry: () => void): void => plan(delay, retry, currentSession().signal);
