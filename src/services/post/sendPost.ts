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

import { noteAcceptedChange } from '../acceptedChanges';
import { fetchImpact } from '../impact/fetchImpact';
import { fetchRestaurant } from '../fetchRestaurant';
import { runInTurn } from '../sending';
import { newPostBody } from './bodies';
import { createNewError, nameFailedStep } from './createNewError';
import { setFields, isInDraft, type Run, runOf } from './draft';
import { asEdit, changesWithoutPhotos } from './edits';
import { endPost, selectFeedCountry } from './endPost';
import { trackNewPost } from './events';
import { forms, isInFront } from './forms';
import { getCountryName } from './getCountryName';
import { handleImages } from './images';
import { withPreview } from './linkPreview';
import { withItems } from './newItems';
import { isReview, newDraftNameOf, type OutgoingPost, type PostedPost, recordOf } from './outgoingPost';
import { publish, type Published } from './publish';
import { overallOf, selectFullRestaurant } from './rules';
import { saveEdit } from './saveEdit';
import { tellOfPost } from './tellOfPost';
import { unsent } from './unsent';

/*
 * Sends a new post of any kind. First it creates what the post is about, if that is new, then the post itself, and last
 * it adds the photos. Another try after a failure continues where this one has stopped, and makes nothing twice.
 */

export interface PostRequest {
  review: OutgoingPost;
  /** The language of the message after a repost. */
  language?: LanguageCode;
}

/** The post as the server would return it now. */
function localRecord(post: PostedPost, user: UserEntry): PostedPost {
  const overall = isReview(post) ? overallOf(post) : undefined;
  const createdAt = new Date(serverTime()).toISOString();
  const addedByServer = { user, createdAt, comments: [], hashtags: getTagsFromText(post.text), overall };
  return { ...post, ...addedByServer, rating: { ...post.rating, overall } };
}

const uploaded = {
  post: types.UPLOADED_REVIEW,
  general: types.UPLOADED_GENERAL_POST,
  sales: types.UPLOADED_LISTING,
} as const;

/** Adds a new post to the state. Closes and empties its form, unless that holds another post by now. */
const showPost =
  (run: Run, post: PostedPost): AppThunk =>
  (dispatch, getState) => {
    const hasDraft = isInDraft(getState(), run);
    const form = newDraftNameOf(post);
    const record = recordOf(post);
    noteAcceptedChange(post._id, undefined, record);
    noteAcceptedChange(post._id, { images: [] }, { images: post.images });
    dispatch({ type: types.UPDATED_REVIEWS, _id: post._id, value: record });
    if (hasDraft) {
      dispatch({ type: uploaded[form], createdReview: record, countryFeedCode: selectFeedCountry(getState()) });
      if (form !== 'post') {
        // For some members, `CreatePost` shows the listing form itself.
        if (isInFront(forms[form].route, 'CreatePost')) NavigationService.resetToFeed();
        else for (const route of [forms[form].route, 'CreatePost'] as const) NavigationService.close(route);
        dispatch(forms[form].clear);
      } else if (isInFront(ROUTE_NAMES.RESTAURANT_OPTIONALS, ROUTE_NAMES.BRAND_OPTIONALS)) {
        // The member is still answering questions about the business. `showChallengeProgress` ends the post later.
        return;
      }
    }
    dispatch(endPost(post, hasDraft));
  };

/**
 * Does the rest once the server has the post. What the server still lacks is sent as an edit: the photos, and also the
 * text if an earlier try with an older text has arrived.
 */
export const followUpPost =
  (run: Run, draft: OutgoingPost, { what, result: _id }: Published, language?: LanguageCode): AppThunk<Promise<Run>> =>
  async (dispatch, getState) => {
    const post = localRecord({ ...draft, _id }, selectViewer(getState()));
    const edit = asEdit({ ...draft, _id }, what.body);
    const hasOlderText = Object.keys(changesWithoutPhotos(edit)).length > 0;
    const next = runOf(run.owner, edit);
    unsent.forget(run);
    if (hasOlderText) unsent.markSent(next, edit);
    else unsent.markPublished(next, edit);

    // `runInTurn` marks the edit as being sent: nothing else sends the photos meanwhile, or reminds the member of them.
    const attached = runInTurn(next.key, () => handleImages(post));
    void dispatch(fetchImpact());
    quietly(() => trackNewPost(getState(), post));
    if (post.type === ReviewType.General && post.review) tellOfPost(_id, language);

    const images = await attached.catch(() => undefined);
    if (!images && post.images?.length) quietly(() => crashReports.captureMessage('Error updating post images'));
    else if (!hasOlderText) unsent.forget(next);
    dispatch(showPost(run, { ...post, images: images ?? [] }));
    if (hasOlderText) await dispatch(saveEdit(next, edit));
    return next;
  };

/**
 * Completes a post before it is sent: adds its country and link preview, and creates its dish or product if it is new.
 */
const complete =
  (run: Run, review: OutgoingPost): AppThunk<Promise<OutgoingPost>> =>
  async (dispatch, getState) => {
    const isDish = review.type === ReviewType.Dish;
    const knownRestaurant = () => selectFullRestaurant(getState(), review.restaurant);
    const restaurantId = knownRestaurant()?._id;
    // Search hits and dishes hold only part of a restaurant's record, without the country that the review needs.
    if (isDish && restaurantId && !knownRestaurant()?.country) await dispatch(fetchRestaurant(restaurantId));
    const restaurant = knownRestaurant();
    const country = isDish ? restaurant?.country : review.country || getCountryName(getState, selectViewer(getState()));
    // Remembered at once, so that another try does not create the item again.
    const onMade = (made: Partial<OutgoingPost>) => {
      unsent.markSent(run, { ...unsent.get(run.owner, run.key)?.draft, ...made });
      if (isInDraft(getState(), run)) dispatch(setFields(run.draftName, made));
    };
    return withPreview(await dispatch(withItems({ ...review, restaurant, country }, onMade)));
  };

/**
 * Sends a new post, with its photos. Resolves with the run that has to send whatever is still missing: the same one if
 * the post was not published, otherwise that of the edit which adds the rest.
 */
export const sendPost =
  (run: Run, { review, language }: PostRequest): AppThunk<Promise<Run>> =>
  (dispatch, getState) =>
    runInTurn(run.key, async () => {
      let post: OutgoingPost;
      let published: Published;
      try {
        post = await dispatch(complete(run, review));
        const publishing = dispatch(publish(run, newPostBody(getState(), post)));
        published = await nameFailedStep('continueToPostReview', publishing);
      } catch (error) {
        dispatch(createNewError(run, review, error));
        return run;
      }
      return dispatch(followUpPost(run, post, published, language));
    });
