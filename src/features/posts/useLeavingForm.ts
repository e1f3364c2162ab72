import { useEffect, useEffectEvent } from 'react';

import { getValidLinks } from '@/app/utils/links';
import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { useTranslation } from '@/i18n/i18n';
import { leaveScreen } from '@/navigation/leaving';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useAskBeforeLeaving } from '@/navigation/useAskBeforeLeaving';
import { askToDiscard } from '@/services/post/askToDiscard';
import { services } from '@/services/services';
import { useAppDispatch } from '@/state/hooks';
import type { GeneralPostDraft } from '@/state/reviews/generalPost';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { hasChanges } from './hasChanges';

const { discardEditPost, discardPost } = EVENT_NAMES.generalPost;

/** Nothing is left of a post that was neither sent nor kept for a log-in. */
const discard =
  (draft: GeneralPostDraft, text: string): AppThunk =>
  (dispatch, getState) => {
    const { draftId, isVisitors } = getState().reviews.generalPost;
    if (draftId !== draft.draftId || isVisitors || !dispatch(services.post.discard('general'))) return;
    const { _id, images } = draft;
    void sendEvent(
      _id
        ? { event: discardEditPost, data: { has_changes: hasChanges(draft, text), post_id: _id } }
        : {
            event: discardPost,
            data: { has_text: text !== '', has_media: images.length > 0, has_links: getValidLinks(text).length > 0 },
          },
    );
  };

/** Every way out of the form is the same: the cross, the phone's back button, a swipe, the browser's arrow. */
export function useLeavingForm(draft: GeneralPostDraft, text: string): () => true {
  const { t } = useTranslation('generalPost');
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const { _id, loading } = draft;

  useAskBeforeLeaving(loading || hasChanges(draft, text), (leave) => {
    // What is being sent ends by itself.
    if (!loading) askToDiscard(t(_id ? 'discardPostChanges' : 'discardPostTitle'), { onDiscard: leave });
  });
  const close = () => {
    leaveScreen(navigation);
    return true as const;
  };
  useAndroidBackButton(close);

  const end = useEffectEvent(() => dispatch(discard(draft, text)));
  useEffect(() => () => end(), []);
  return close;
}
