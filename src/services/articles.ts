import { isRefusal } from '@/api/answers';
import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import {
  ERROR_FETCHING_ARTICLE,
  LIKING_ARTICLE,
  SAVING_ARTICLE,
  UNLIKING_ARTICLE,
  UNSAVING_ARTICLE,
} from '@/state/articles/actionTypes';
import type { ArticleEntry } from '@/state/articles/reducer';
import { selectArticle } from '@/state/articles/selectors';
import type { ArticleRecord } from '@/state/records/article';
import type { CommentRecord } from '@/state/records/review';
import type { ViewerRecord } from '@/state/records/user';
import type { AppThunk } from '@/state/types';

import { fetchData, updateField } from './fetchData';

interface Tap {
  articleID?: string;
  viewerID?: string;
}

const changeViewerList = (list: 'likedArticles' | 'savedArticles', article: string, type: 'add' | 'remove') =>
  http.put(`${config.api.users}update/${list}`, { article, type, platform: device.os });

/** Nobody waits for the answer: a failed like shows until the article is read again. */
export const like =
  ({ articleID, viewerID, isLiked }: Tap & { isLiked?: boolean }): AppThunk =>
  (dispatch) => {
    if (!articleID || !viewerID) return;
    dispatch({ type: isLiked ? UNLIKING_ARTICLE : LIKING_ARTICLE, articleID, viewerID });
    changeViewerList('likedArticles', articleID, isLiked ? 'remove' : 'add').catch(() => undefined);
  };

/** Shows the change at once and takes it back when the server refuses. */
export const save =
  ({ articleID, viewerID, isSaved = false }: Tap & { isSaved?: boolean }): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!articleID || !viewerID) return;
    const show = (isNowSaved: boolean) =>
      dispatch({ type: isNowSaved ? SAVING_ARTICLE : UNSAVING_ARTICLE, articleID, viewerID });

    show(!isSaved);
    try {
      const { data } = await changeViewerList('savedArticles', articleID, isSaved ? 'remove' : 'add');
      if (data?.success !== true) show(isSaved);
    } catch {
      show(isSaved);
    }
  };

/** By its name in links, or else by its id. */
export const fetchOne =
  ({ _id, slug }: { _id?: string; slug?: string }): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      const place = slug ? pathSegment(slug) : `${pathSegment(_id ?? '')}/get`;
      const path = `${config.api.articles}${place}?platform=${device.os}`;
      await dispatch(fetchData<ArticleRecord>({ path, type: 'articles', subtype: 'single', _id }));
    } catch {
      // No article has a name that fits into no path.
      dispatch({ type: ERROR_FETCHING_ARTICLE, _id });
    }
  };

/** Answers are one level deep: an answer to an answer stands under the same comment. */
function commentBody(article: ArticleEntry) {
  const { _id, comment: text, responseTo, commentAnnotatedText, commentTaggedEntities } = article;
  return {
    article: _id,
    text,
    responseTo: responseTo ? (responseTo.responseTo ?? responseTo._id) : null,
    receiver: (responseTo ? responseTo.user : article.author)?._id,
    platform: device.os,
    ...(commentAnnotatedText && {
      annotatedText: commentAnnotatedText,
      taggedEntities: commentTaggedEntities,
    }),
  };
}

interface NewComment {
  /** With the comment that was typed, and what that one answers. */
  article?: ArticleEntry;
  viewer?: Partial<ViewerRecord>;
}

/** Posts the typed comment. What was typed stays until the server has accepted it. */
export const comment =
  ({ article, viewer }: NewComment): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!viewer?._id || !article?._id || !article.comment?.trim() || article.isLoading) return;
    const { _id } = article;
    // The screen may not have drawn the first press yet.
    if (selectArticle(getState(), _id).isLoading) return;
    const update = (value: ArticleEntry) => dispatch(updateField({ type: 'articles', _id, value }));

    update({ isLoading: true });
    try {
      const body = commentBody(article);
      const { data } = await http.put(`${config.api.articles}${pathSegment(_id)}/comments`, body);
      if (isRefusal(data)) throw new Error('The comment was refused');
      const posted = {
        ...body,
        _id: data?._id,
        createdAt: new Date().toISOString(),
        user: { _id: viewer._id, username: viewer.username, avatar: viewer.avatar },
      } as CommentRecord;
      // Others may have written meanwhile.
      const comments = selectArticle(getState(), _id).comments ?? article.comments ?? [];
      update({ comments: [...comments, posted], comment: '', isLoading: false, responseTo: null });
    } catch {
      update({ isLoading: false });
    }
  };

/** Everything about articles, as the services index offers it. */
export const articles = { like, save, fetchOne, comment };
