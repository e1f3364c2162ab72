import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { getValidLinks } from '@/app/utils/links';
import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { useKeptInBackground } from '@/features/posting/public/useKeptInBackground';
import { useTranslation } from '@/i18n/i18n';
import { leaveScreen } from '@/navigation/leaving';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useAskBeforeLeaving } from '@/navigation/useAskBeforeLeaving';
import { askToDiscard } from '@/services/post/askToDiscard';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { GeneralPostDraft } from '@/state/reviews/generalPost';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { hasChanges } from './hasChanges';

const { discardEditPost, discardPost } = EVENT_NAMES.generalPost;

/** Nothing is left of a post that was given up. */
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
 * Every way out of the form is the same: the cross, the phone's back button, a swipe, the browser's arrow. The draft is
 * given as it is written now.
 */
export function useLeavingForm(draft: GeneralPostDraft): () => true {
  const { t } = useTranslation('generalPost');
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const viewerId = useAppSelector(selectViewerId);
  /** After a log-out it is still theirs. */
  const [owner, setOwner] = useState(viewerId);
  if (viewerId && viewerId !== owner) setOwner(viewerId);
  const isGivenUp = useRef(false);
  const { _id, loading } = draft;
  const isChanged = hasChanges(draft);
  useKeptInBackground(() => (owner && !loading && isChanged ? services.generalPost.keep(owner, draft) : undefined));

  // What is on its way needs its form no more, and is offered again should it fail.
  useAskBeforeLeaving(!loading && isChanged, (leave) => {
    const onDiscard = () => {
      isGivenUp.current = true;
      leave();
    };
    askToDiscard(t(_id ? 'discardPostChanges' : 'discardPostTitle'), { onDiscard });
  });
  const close = () => {
    leaveScreen(navigation);
    return true as const;
  };
  useAndroidBackButton(close);

  const end = useEffectEvent(() => {
    if (owner && (loading || isChanged) && !isGivenUp.current) dispatch(services.generalPost.putAside(owner, draft));
    else dispatch(discard(draft));
    // While the form was open there was no place for any other.
    dispatch(services.post.offerUnsent());
  });
  useEffect(() => () => end(), []);
  return close;
}
