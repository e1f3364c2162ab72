import { logException, sanitizeRequestError } from '@/api/errors';
import { i18n } from '@/i18n/i18n';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { categories, events, options, screens } from '@/tracking/vocabulary';

import { giveBack, type Run } from './draft';
import { PostFailure } from './failure';
import { isReview, type OutgoingPost } from './outgoingPost';

const failed = events.data.status({ type: options.actions.post, status: options.statuses.failure });

/** Reports that a post did not get out, and leaves the next try to its member. */
export const createNewError =
  (run: Run, post: OutgoingPost, error: unknown): AppThunk =>
  (dispatch) => {
    const failure = error instanceof PostFailure ? error : new PostFailure('continueToPostReview', error);
    const { step, reason, text = isReview(post) ? 'post.unsent.review' : 'post.unsent.post' } = failure;
    logException(failure, { ...sanitizeRequestError(reason), type: step });
    dispatch(giveBack(run, post, { creating: i18n.t(text) }));
    if (step === 'continueToPostReview') void sendEvent({ event: `${screens.post}_${categories.action}_${failed}` });
  };
