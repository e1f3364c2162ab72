import { useState } from 'react';

import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { NavigationService } from '@/navigation/NavigationService';
import { ROUTE_NAMES, type ScreenProps } from '@/navigation/routes';
import { dialogs } from '@/platform/dialogs';
import { hasPendingMedia } from '@/services/media/mediaDraft';
import { findReviewErrors } from '@/services/post/rules';
import { hasSubject } from '@/services/post/subject';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { UPDATE_POST_FIELD } from '@/state/reviews/actionTypes';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { PostHeader } from '../public/PostHeader';
import { useRequireReviewType } from '../shared/useRequireReviewType';
import { ReviewFields } from './ReviewFields';
import { ReviewForm } from './ReviewForm';
import { useLeavingHub } from './useLeavingHub';

const recordMediaPress = () =>
  void sendEvent({ event: EVENT_NAMES.media.tapSelectMedia, data: { screen_name: screens.createReview } });

const { RESTAURANT_OPTIONALS, BRAND_OPTIONALS } = ROUTE_NAMES;

function NewReview({ returnToPreviousScreen }: { returnToPreviousScreen: boolean }) {
  const dispatch = useAppDispatch();
  const draft = useAppSelector(({ reviews }) => reviews.post);
  const leave = useLeavingHub(returnToPreviousScreen);
  useAndroidBackButton(leave);

  const post = () => {
    dialogs.dismissKeyboard();
    const errors = findReviewErrors(draft, draft.text);
    dispatch({ type: UPDATE_POST_FIELD, category: 'errors', value: errors });
    if (Object.keys(errors).length > 0 || hasPendingMedia(draft)) return;
    const member = dispatch(services.post.requireMember());
    if (!member || !dispatch(services.post.post({ review: draft, ...member }))) return;
    void sendEvent({ event: EVENT_NAMES.post.createReview });
    // While the review is being sent, its writer is asked about the business.
    const next = draft.type === 'dish' ? RESTAURANT_OPTIONALS : BRAND_OPTIONALS;
    NavigationService.navigate({ name: next, key: next });
  };

  return (
    <ReviewForm
      draft={draft}
      header={
        <PostHeader
          canProceed={Object.values(draft.uploadedImages).some(({ _id }) => _id)}
          handleBack={leave}
          handleNext={post}
          isUploadingPhotos={hasPendingMedia(draft)}
          isUploadingPost={draft.loading}
          showNextButton={hasSubject(draft)}
        />
      }
      type="post"
    >
      <ReviewFields draft={draft} onMediaPress={recordMediaPress} type="post" />
    </ReviewForm>
  );
}

/** The form of a new review: shows what has been chosen so far, and posts the review. */
export function ReviewHub({ route }: Pick<ScreenProps<'ReviewHub'>, 'route'>) {
  const draftId = useAppSelector(({ reviews }) => reviews.post.draftId);
  useRequireReviewType();
  // Kept in the state, since the photo picker returns here without this param.
  const [returnToPreviousScreen] = useState(route.params?.returnToPreviousScreen === true);
  return <NewReview key={draftId} returnToPreviousScreen={returnToPreviousScreen} />;
}
