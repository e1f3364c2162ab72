/*
 * Edits the review that the store holds in `reviews.edit`. The outer component decides whether
 * there is something to edit and somebody to edit it, and the inner one joins the header, the form
 * and the fields. The fields write to the draft in the store, and the header's button checks that
 * draft and then sends it.
 */
import { useEffect } from 'react';

import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { useTranslation } from '@/i18n/i18n';
import { leaveScreen } from '@/navigation/leaving';
import type { ScreenProps } from '@/navigation/routes';
import { dialogs } from '@/platform/dialogs';
import { hasPendingMedia } from '@/services/media/mediaDraft';
import { findEditErrors } from '@/services/post/rules';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { UPDATE_EDIT_FIELD } from '@/state/reviews/actionTypes';
import { selectViewerId } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { PostHeader } from '../public/PostHeader';
import { hasChanges } from './hasChanges';
import { NoReview } from './NoReview';
import { ReviewFields } from './ReviewFields';
import { ReviewForm } from './ReviewForm';
import { useDiscardOnClose } from './useDiscardOnClose';

const events = EVENT_NAMES.review;

interface EditorProps {
  reviewId: string;
  goBack: () => void;
}

/**
 * Kept apart from `EditReview` so that its hooks run only when there is a review id.
 */
function ReviewEditor({ reviewId, goBack }: EditorProps) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const draft = useAppSelector(({ reviews }) => reviews.edit);
  useDiscardOnClose(reviewId);

  useEffect(() => {
    void sendEvent({ event: events.viewEditReview, data: { review_id: reviewId } });
  }, [reviewId]);

  const update = () => {
    dialogs.dismissKeyboard();
    // While a review is being sent, another press must not send it again.
    if (draft.loading) return;
    const errors = findEditErrors(draft, draft.text ?? '');
    // Stored even when empty, which clears the errors of an earlier attempt.
    dispatch({ type: UPDATE_EDIT_FIELD, category: 'errors', value: errors });
    // Pending photos stop the sending only after the errors are stored, so the writer sees those
    // meanwhile.
    if (Object.keys(errors).length > 0 || hasPendingMedia(draft)) return;
    const member = dispatch(services.post.requireMember());
    const has_changes = hasChanges(draft);
    // Without a member, or if `updateReview` returns something falsy, no edit is recorded.
    if (!member || !dispatch(services.post.updateReview({ review: draft, ...member }))) return;
    void sendEvent({ event: events.editReview, data: { review_id: reviewId, has_changes } });
  };

  return (
    <ReviewForm
      draft={draft}
      header={
        <PostHeader
          canProceed
          handleBack={goBack}
          handleNext={update}
          isUpdate
          isUploadingPhotos={hasPendingMedia(draft) || draft.loading}
          showNextButton
          title={t('review.editHeader')}
        />
      }
      type="edit"
    >
      <ReviewFields draft={draft} type="edit" />
    </ReviewForm>
  );
}

/** Edits a posted review. Its dish or product cannot be changed. */
export function EditReview({ navigation }: Pick<ScreenProps<'EditReviewModal'>, 'navigation'>) {
  // Selects just the id, so that typing in the draft does not render this component again.
  const reviewId = useAppSelector(({ reviews }) => reviews.edit._id);
  const viewerId = useAppSelector(selectViewerId);
  const goBack = () => leaveScreen(navigation);
  // Returning true marks the press as handled, so Android's default action does not follow. This
  // stands before the early return because hooks must run in every render.
  useAndroidBackButton(() => {
    goBack();
    return true;
  });
  if (!reviewId || !viewerId) return <NoReview goBack={goBack} />;
  // The key gives another review a fresh editor, with no local state left from the previous one.
  return <ReviewEditor goBack={goBack} key={reviewId} reviewId={reviewId} />;
}
