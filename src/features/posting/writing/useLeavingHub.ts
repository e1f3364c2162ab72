import { useNavigationState, useRoute } from '@react-navigation/native';

import { useTranslation } from '@/i18n/i18n';
import { NavigationService } from '@/navigation/NavigationService';
import { useAskBeforeLeaving } from '@/navigation/useAskBeforeLeaving';
import { askToDiscard } from '@/services/post/askToDiscard';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

const { cancelDiscardCreateReview, discardCreateReview } = EVENT_NAMES.review;

/** Returns the handler for the hub's cross and the phone's back button. It asks before it discards a review. */
export function useLeavingHub(returnToPreviousScreen: boolean): () => true {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { type, images, loading, _id } = useAppSelector(({ reviews }) => reviews.post);
  const isWorthKeeping = !_id && (images.length > 0 || Boolean(type));

  const close = () => {
    if (returnToPreviousScreen) NavigationService.close('PostStack');
    else NavigationService.resetToFeed();
  };
  const ask = (leave: () => void) => {
    const record = (event: string) => void sendEvent({ event, data: { source_step: 'hub' } });
    askToDiscard(t('post.discardReview'), {
      onCancel: () => record(cancelDiscardCreateReview),
      onDiscard: () => {
        // `discard` returns false if the review is being sent, or is on the server already.
        if (!dispatch(services.post.discard('post'))) return;
        record(discardCreateReview);
        leave();
      },
    });
  };

  // A swipe goes back to the earlier steps of the review. It only needs a question if there are none below this screen.
  const { key } = useRoute();
  const isFirst = useNavigationState(({ routes }) => routes[0]?.key === key);
  useAskBeforeLeaving(isFirst && isWorthKeeping, ask);

  return () => {
    if (loading) return true;
    if (isWorthKeeping) ask(close);
    else {
      const data = { source_screen: screens.postHub, destination_screen: screens.feed };
      void sendEvent({ event: EVENT_NAMES.navigation.tapBack, data });
      NavigationService.resetToFeed();
    }
    return true;
  };
}
