/*
 * Connects the like, save and share buttons of an article to the store, the services and
 * analytics. The component reads from the viewer's record whether the article is liked or saved,
 * to draw the buttons. The thunks read the same lists again when they run and pass the old state
 * to the service, which makes one button work in both directions. Liking and saving go through the
 * login gate; sharing is open to visitors.
 */
import { articleSharingMeta } from '@/components/sharing/sharingMeta';
import { useLoginGate } from '@/components/useLoginGate';
import { useOnePress } from '@/components/useOnePress';
import { PageActions } from '@/features/entities/public/PageActions';
import { haptics } from '@/platform/haptics';
import { share } from '@/platform/share';
import { articles } from '@/services/articles';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { AppThunk } from '@/state/types';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent, trackMoE } from '@/tracking/analytics';
import { EVENT_NAMES, MARKETING_EVENT_NAMES } from '@/tracking/eventNames';
import { engagementActions, screens } from '@/tracking/vocabulary';

import type { ShownArticle } from './useArticle';

const events = EVENT_NAMES.article;

/** Likes an article, or takes the viewer's like back if there is one. */
const likeArticle =
  ({ _id: articleID, slug }: ShownArticle): AppThunk =>
  (dispatch, getState) => {
    // Read at the time of the press and not taken from the drawn button, so the direction follows
    // the store's latest state.
    const { _id: viewerID, likedArticles } = selectViewer(getState());
    const isLiked = Boolean(likedArticles?.includes(articleID));
    const article_id = articleID;
    // `isLiked` is the state before the press: true means that this press takes the like back,
    // hence the unlike event.
    void sendEvent({ event: isLiked ? events.unlikeArticle : events.likeArticle, data: { article_id } });
    // A like taken back is not reported here.
    if (!isLiked) trackMoE(MARKETING_EVENT_NAMES.moEngage.like.article, { article_id, article_title: slug });
    haptics('medium');
    dispatch(articles.like({ articleID, viewerID, isLiked }));
  };

/**
 * Works as `likeArticle` does, but without the vibration and the marketing event.
 */
const saveArticle =
  ({ _id: articleID }: ShownArticle): AppThunk =>
  (dispatch, getState) => {
    const { _id: viewerID, savedArticles } = selectViewer(getState());
    const isSaved = Boolean(savedArticles?.includes(articleID));
    const data = { article_id: articleID };
    void sendEvent({ event: isSaved ? events.unsaveArticle : events.saveArticle, data });
    void dispatch(articles.save({ articleID, viewerID, isSaved }));
  };

interface Props {
  article: ShownArticle;
  /** The id from the route, for analytics. Links have only the slug of an article, so it may be missing. */
  routeId?: string;
}

/** The buttons to like, save and share an article. */
export function ArticleActions({ article, routeId }: Props) {
  const { _id } = article;
  const dispatch = useAppDispatch();
  // Selects a boolean and not the list, so a like of another article does not by itself redraw the
  // buttons. A viewer without a list counts as not having liked it.
  const isLiked = useAppSelector((state) => Boolean(selectViewer(state).likedArticles?.includes(_id)));
  const isSaved = useAppSelector((state) => Boolean(selectViewer(state).savedArticles?.includes(_id)));

  // A visitor is led to the sign-up and the callback does not run, so the thunk can count on a
  // viewer.
  const [like] = useLoginGate(screens.article, engagementActions.likeArticle, () => dispatch(likeArticle(article)));
  const [save] = useLoginGate(screens.article, engagementActions.saveToCollection, () =>
    dispatch(saveArticle(article)),
  );
  const [shareArticle] = useOnePress(() => {
    const { content, options } = articleSharingMeta(article);
    // Sent before the share sheet opens, so a cancelled share counts too. A rejected share is
    // swallowed below, and the promise given back fulfils either way.
    void sendEvent({ event: events.shareArticle, data: { article_id: routeId } });
    return share(content, options).catch(() => {});
  });

  return (
    <PageActions
      isLiked={isLiked}
      isSaved={isSaved}
      like={() => void like()}
      save={() => void save()}
      share={shareArticle}
      type="article"
    />
  );
}
