/*
 * Decides what the back arrow does with a listing's draft. A draft that is loading is closed at
 * once, a changed one is discarded after a question, and an unchanged one is discarded after a
 * tracking event.
 */
import { useDraftOnClose } from '@/features/posting/public/useDraftOnClose';
import { useTranslation } from '@/i18n/i18n';
import { askToDiscard } from '@/services/post/askToDiscard';
import { services } from '@/services/services';
import { hasChanges, type SalesPostDraft } from '@/state/reviews/salesPost';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

const discard =
  ({ draftId }: SalesPostDraft): AppThunk =>
  (dispatch, getState) => {
    // The store may hold another draft by the time this runs. Without the comparison, a late
    // discard would hit that one.
    if (getState().reviews.salesPost.draftId === draftId) dispatch(services.post.discard('sales'));
  };

/**
 * Returns the handler of the back arrow, which discards the listing. If the listing has changed, it asks first. Any
 * other way out of the form keeps the draft.
 */
export function useLeavingListing(draft: SalesPostDraft): () => void {
  const { t } = useTranslation('salesPost');
  const { _id, images, loading } = draft;
  const isChanged = hasChanges(draft);
  // Photos alone make a new listing worth keeping: one image, no `_id` and no changes give true,
  // but the same draft with an `_id` gives false.
  const isWorthKeeping = isChanged || (!_id && images.length > 0);
  const { close, discardAndClose } = useDraftOnClose({
    draft,
    isWorthKeeping,
    keep: services.listing.leave,
    discard: discard(draft),
  });

  return () => {
    if (loading) close();
    else if (isChanged)
      askToDiscard(t(_id ? 'discardPostChanges' : 'discardPostTitle'), { onDiscard: () => discardAndClose() });
    else {
      void sendEvent({ event: EVENT_NAMES.salesPost.discardEditPost, data: { screen_name: screens.createSalesPost } });
      discardAndClose();
    }
  };
}
