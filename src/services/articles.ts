import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import { LIKING_ARTICLE, SAVING_ARTICLE, UNLIKING_ARTICLE, UNSAVING_ARTICLE } from '@/state/articles/actionTypes';
import { selectArticle } from '@/state/articles/selectors';
import type { AppThunk } from '@/state/types';
import { selectViewer } from '@/state/users/selectors';

import { postComment } from './comments/postComment';
import type { CommentDraft } from './comments/unsent';
import { fetchData } from './fetchData';
import { wish } from './lastWish';
import { readAccount } from './users/readAccount';

interface Tap {
  articleID?: string;
  viewerID?: string;
}

const tellServer = async (list: 'likedArticles' | 'savedArticles', article: string, isOn: boolean) => {
  const body = { article, type: isOn ? 'add' : 'remove', platform: device.os };
  const { data } = await http.put(`${config.api.users}update/${list}`, body);
  return data?.success === true;
};

/**
 * Likes an article, or takes the like back if `isLiked`. After a failure, the screen stays as it is until the article
 * is read again.
 */
export const like =
  ({ articleID, viewerID, isLiked = false }: Tap & { isLiked?: boolean }): AppThunk =>
  (dispatch) => {
    if (!articleID || !viewerID) return;
    void wish({
      about: `like article ${articleID}`,
      isOn: !isLiked,
      staysWhenFailed: true,
      show: (isOn) => dispatch({ type: isOn ? LIKING_ARTICLE : UNLIKING_ARTICLE, articleID, viewerID }),
      send: (isOn) => tellServer('likedArticles', articleID, isOn),
      look: async () => (await dispatch(readAccount(viewerID)))?.likedArticles?.includes(articleID),
    });
  };

/** Saves an article, or removes it from the saved ones if `isSaved`. */
export const save =
  ({ articleID, viewerID, isSaved = false }: Tap & { isSaved?: boolean }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!articleID || !viewerID) return;
    const isShown = () => Boolean(selectViewer(getState()).savedArticles?.includes(articleID));
    await wish({
      about: `save article ${articleID}`,
      isOn: !isSaved,
      show(isOn) {
        if (isShown() !== isOn) dispatch({ type: isOn ? SAVING_ARTICLE : UNSAVING_ARTICLE, articleID, viewerID });
      },
      send: (isOn) => tellServer('savedArticles', articleID, isOn),
      look: async () => (await dispatch(readAccount(viewerID)))?.savedArticles?.includes(articleID),
    });
  };

/** Fetches an article by its slug, or else by its id. */
export const fetchOne = ({ _id, slug }: { _id?: string; slug?: string }) =>
  fetchData({
    path() {
      const article = slug ? pathSegment(slug) : `${pathSegment(_id ?? '')}/get`;
      return `${config.api.articles}${article}?platform=${device.os}`;
    },
    type: 'articles',
    subtype: 'single',
    _id,
  });

/** Posts a comment below an article, and resolves with whether it was accepted. */
export const comment =
  (draft: CommentDraft): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const { _id: article, author } = selectArticle(getState(), draft.itemId);
    return dispatch(postComment({ comment: draft, author, fields: { article, responseTo: null } }));
  };

/** Everything about articles, as the services index offers it. */
export const articles = { like, save, fetchOne, comment };
