import { getValidLinks } from '@/app/utils/links';
import { useDraftOnClose } from '@/features/posting/public/useDraftOnClose';
import { useTranslation } from '@/i18n/i18n';
import { useAskBeforeLeaving } from '@/navigation/useAskBeforeLeaving';
import { askToDiscard } from '@/services/post/askToDiscard';
import { services } from '@/services/services';
import type { GeneralPostDraft } from '@/state/reviews/generalPost';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { hasChanges } from './hasChanges';

const { discardEditPost, discardPost } = EVENT_NAMES.generalPost;

/** Discards the draft, unless another post has taken its place, or it waits for a visitor to log in. */
const discard =
  (draft: GeneralPostDraft): AppThunk =>
  (dispatch, getState) => {
    const { draftId, isVisitors } = getState().reviews.generalPost;
    if (draftId !== draft.draftId || isVisitors || !dispatch(services.post.discard('general'))) return;
    const { _id, images, text } = draft;
    const content = { has_text: text !== '', has_media: images.length > 0, has_links: getValidLinks(text).length > 0 };
    void sendEvent(
      _id
        ? { event: discardEditPost, data: { has_changes: hasChanges(draft), post_id: _id } }
        : { event: discardPost, data: content },
    );
  };

/**
 * Returns the handler that closes the form. Every way out asks before changes are lost: the cross, the phone's back
 * button, a swipe, and the browser's back button.
 */
export function useLeavingForm(draft: GeneralPostDraft): () => true {
  const { t } = useTranslation('generalPost');
  const isChanged = hasChanges(draft);
  const { close, discardAndClose } = useDraftOnClose({
    draft,
    isWorthKeeping: isChanged,
    keep: services.generalPost.leave,
    discard: discard(draft),
  });

  useAskBeforeLeaving(!draft.loading && isChanged, (leave) =>
    askToDiscard(t(draft._id ? 'discardPostChanges' : 'discardPostTitle'), { onDiscard: () => discardAndClose(leave) }),
  );
  return close;
}
