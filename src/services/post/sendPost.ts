import { serverTime } from '@/api/serverTime';
import type { LanguageCode } from '@/app/constants/languageCodes';
import { ReviewType } from '@/app/constants/reviewType';
import { getTagsFromText } from '@/app/utils/text';
import { NavigationService } from '@/navigation/NavigationService';
import { ROUTE_NAMES } from '@/navigation/routes';
import { crashReports } from '@/platform/crashReports';
import * as types from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';
import type { UserEntry } from '@/state/users/all';
import { selectViewer } from '@/state/users/selectors';
import { quietly } from '@/tracking/quietly';

import { fetchImpact } from '../impact/fetchImpact';
import { fetchRestaurant } from '../fetchRestaurant';
import { runInTurn } from '../sending';
import { noteWritten } from '../written';
import { newPostBody } from './bodies';
import { atStep, createNewError } from './createNewError';
import { setFields, ownsDraft, type Run, runOf } from './draft';
import { editOf, wordsOf } from './edits';
import { trackNewPost } from './events';
import { forms, isInFront } from './forms';
import { getCountryName } from './getCountryName';
import { handleImages } from './images';
import { withPreview } from './linkPreview';
import { withItems } from './newItems';
import { formOf, isReview, type OutgoingPost, type PostedPost, recordOf } from './outgoingPost';
import { publish, type Published } from './publish';
import { overallOf, selectFullRestaurant } from './rules';
import { saveEdit } from './saveEdit';
import { endPost, selectFeedCountry } from './showChallengeProgress';
import { tellOfPost } from './tellOfPost';
import { unsent } from './unsent';

export interface PostRequest {
  review: OutgoingPost;
  /** Of the toast that ends a repost. */
  language?: LanguageCode;
}

/** The post as the server would return it now. */
function localRecord(post: PostedPost, user: UserEntry): PostedPost {
  const overall = isReview(post) ? overallOf(post) : undefined;
  const createdAt = new Date(serverTime()).toISOString();
  const made = { user, createdAt, comments: [], hashtags: getTagsFromText(post.text) };
  return { ...post, ...made, ...{ overall }, rating: { ...post.rating, overall } };
}

const uploaded = {
  post: types.UPLOADED_REVIEW,
  general: types.UPLOADED_GENERAL_POST,
  sales: types.UPLOADED_LISTING,
} as const;

/** Puts a new post into the state, and closes and empties its form, unless that holds another post by now. */
const showPost =
  (run: Run, post: PostedPost): AppThunk =>
  (dispatch, getState) => {
    const hasDraft = ownsDraft(getState(), run);
    const form = formOf(post);
    const record = recordOf(post);
    noteWritten(post._id, undefined, record);
    noteWritten(post._id, { images: [] }, { images: post.images });
    dispatch({ type: types.UPDATED_REVIEWS, _id: post._id, value: record });
    if (hasDraft) {
      dispatch({ type: uploaded[form], createdReview: record, countryFeedCode: selectFeedCountry(getState()) });
      if (form !== 'post') {
        // For some members, `CreatePost` shows the listing form itself.
        if (isInFront(forms[form].route, 'CreatePost')) NavigationService.resetToFeed();
        else for (const route of [forms[form].route, 'CreatePost'] as const) NavigationService.close(route);
        dispatch(forms[form].clear);
      } else if (isInFront(ROUTE_NAMES.RESTAURANT_OPTIONALS, ROUTE_NAMES.BRAND_OPTIONALS)) {
        // The member is still asked about the business. `showChallengeProgress` ends the post after that.
        return;
      }
    }
    dispatch(endPost(post, hasDraft));
  };

/**
 * What follows once the server has the post, which no failure here can undo. What is still missing is sent as an edit:
 * the photos, and newer words if an earlier try had arrived.
 */
export const finishPost =
  (run: Run, draft: OutgoingPost, { what, result: _id }: Published, language?: LanguageCode): AppThunk<Promise<Run>> =>
  async (dispatch, getState) => {
    const post = localRecord({ ...draft, _id }, selectViewer(getState()));
    const edit = editOf({ ...draft, _id }, what.body);
    const hasOldWords = Object.keys(wordsOf(edit)).length > 0;
    const next = runOf(run.owner, edit);
    unsent.end(run);
    (hasOldWords ? unsent.send : unsent.publish)(next, edit);

    // Nothing else offers or sends the photos meanwhile.
    const attached = runInTurn(next.key, () => handleImages(post));
    void dispatch(fetchImpact());
    quietly(() => trackNewPost(getState(), post));
    if (post.type === ReviewType.General && post.review) tellOfPost(_id, language);

    const images = await attached.catch(() => undefined);
    if (!images && post.images?.length) quietly(() => crashReports.captureMessage('Error updating post images'));
    else if (!hasOldWords) unsent.end(next);
    dispatch(showPost(run, { ...post, images: images ?? [] }));
    if (hasOldWords) await dispatch(saveEdit(next, edit));
    return next;
  };

/** Completes a post before it is sent: its country, its link preview, and the dish or product that it adds. */
const complete =
  (run: Run, review: OutgoingPost): AppThunk<Promise<OutgoingPost>> =>
  async (dispatch, getState) => {
    const isDish = review.type === ReviewType.Dish;
    const knownPlace = () => selectFullRestaurant(getState(), review.restaurant);
    const placeId = knownPlace()?._id;
    // Search hits and dishes hold only part of a restaurant's record, without the country that the review needs.
    if (isDish && placeId && !knownPlace()?.country) await dispatch(fetchRestaurant(placeId));
    const restaurant = knownPlace();
    const country = isDish ? restaurant?.country : review.country || getCountryName(getState, selectViewer(getState()));
    // Remembered at once, so that another try does not create the item again.
    const onMade = (made: Partial<OutgoingPost>) => {
      unsent.send(run, { ...unsent.get(run.owner, run.key)?.draft, ...made });
      if (ownsDraft(getState(), run)) dispatch(setFields(run.draftName, made));
    };
    return withPreview(await dispatch(withItems({ ...review, restaurant, country }, onMade)));
  };

/** Sends a post of any kind, with what it adds and its photos. Resolves with the run under which it continues. */
export const sendPost =
  (run: Run, { review, language }: PostRequest): AppThunk<Promise<Run>> =>
  (dispatch, getState) =>
    runInTurn(run.key, async () => {
      let post: OutgoingPost;
      let published: Published;
      try {
        post = await dispatch(complete(run, review));
        published = await atStep('continueToPostReview', dispatch(publish(run, newPostBody(getState(), post))));
      } catch (error) {
        dispatch(createNewError(run, review, error));
        return run;
      }
      return dispatch(finishPost(run, post, published, language));
    });
