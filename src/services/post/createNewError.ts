import { logException, sanitizeRequestError } from '@/api/errors';
import { i18n } from '@/i18n/i18n';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { categories, events, options, screens } from '@/tracking/vocabulary';

import { type Run, unlockForm } from './draft';
import { isReview, type OutgoingPost } from './outgoingPost';

/** The reported messages, by the step that has failed. */
const reports = {
  dish: 'Error creating new dish when posting a review',
  brand: 'Error creating new brand when posting a review',
  product: 'Error creating new product when posting a review',
  continueToPostReview: 'Error posting review',
};

type Step = keyof typeof reports;

class PostFailure extends Error {
  constructor(
    readonly step: Step,
    readonly reason: unknown,
  ) {
    super(reports[step]);
  }
}

/** Returns the same promise. If it rejects, its error says which step has failed, for the message to the member. */
export const nameFailedStep = <Result>(step: Step, work: Promise<Result>): Promise<Result> =>
  work.catch((reason: unknown) => {
    throw new PostFailure(step, reason);
  });

const failed = events.data.status({ type: options.actions.post, status: options.statuses.failure });

/** Reports that a post could not be sent, and unlocks its form, so that its member can try again. */
export const createNewError =
  (run: Run, post: OutgoingPost, error: unknown): AppThunk =>
  (dispatch) => {
    const failure = error instanceof PostFailure ? error : new PostFailure('continueToPostReview', error);
    const { step, reason } = failure;
    logException(failure, { ...sanitizeRequestError(reason), type: step });
    const kindOfPost = isReview(post) ? 'review' : 'post';
    const failedPart = step === 'continueToPostReview' ? kindOfPost : step;
    dispatch(unlockForm(run, post, { creating: i18n.t(`post.unsent.${failedPart}`) }));
    if (step === 'continueToPostReview') void sendEvent({ event: `${screens.post}_${categories.action}_${failed}` });
  };
