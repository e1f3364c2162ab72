import { serverTime } from '@/api/serverTime';
import { COLORS } from '@/app/constants/colors';
import type { LanguageCode } from '@/app/constants/languageCodes';
import { ReviewType } from '@/app/constants/reviewType';
import { getTagsFromText } from '@/app/utils/text';
import { DropdownBanner } from '@/components/DropdownBanner';
import { showFlashMessage } from '@/components/flash/showFlashMessage';
import { COPY } from '@/i18n/copy';
import { i18n } from '@/i18n/i18n';
import { NavigationService } from '@/navigation/NavigationService';
import { ROUTE_NAMES } from '@/navigation/routes';
import { crashReports } from '@/platform/crashReports';
import type { ViewerRecord } from '@/state/records/user';
import * as types from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';
import { quietly } from '@/tracking/quietly';

import { fetchImpact } from '../impact/fetchImpact';
import { newPostBody } from './bodies';
import { createNewError } from './createNewError';
import { ownsDraft, type Run } from './draft';
import { trackNewPost } from './events';
import { atStep } from './failure';
import { forms, isInFront } from './forms';
import { getCountryName } from './getCountryName';
import { handleImages } from './images';
import { withPreview } from './linkPreview';
import { withItems } from './newItems';
import { formOf, isReview, type OutgoingPost, type PostedPost, recordOf } from './outgoingPost';
import { publish } from './publish';
import { overallOf, selectFullRestaurant } from './rules';
import { whileSending } from '../sending';
import { endPost, selectFeedCountry } from './showChallengeProgress';
import { unsent } from './unsent';

export interface PostRequest {
  review: OutgoingPost;
  viewer: Partial<ViewerRecord>;
  /** Of the toast that ends a repost. */
  language?: LanguageCode;
}

/** The post as the server would answer it now. */
function localRecord(post: OutgoingPost, _id: string, user: PostRequest['viewer']): PostedPost {
  const overall = isReview(post) ? overallOf(post) : undefined;
  const createdAt = new Date(serverTime()).toISOString();
  const made = { user, createdAt, comments: [], hashtags: getTagsFromText(post.text) };
  return { ...post, ...made, ...{ overall }, _id, rating: { ...post.rating, overall } };
}

function tellOfRepost(_id: string, language: LanguageCode = i18n.language): void {
  const message = COPY[language].post.success.repost;
  showFlashMessage({
    duration: 5000,
    onPress: () => NavigationService.navigate({ name: 'Review', params: { review: { _id } } }),
    renderCustomContent: () => (
      <DropdownBanner
        icon="check-circle"
        iconColor={COLORS.pesto.p75}
        iconSize={30}
        iconStyle="regular"
        message={message}
      />
    ),
  });
}

const uploaded = {
  post: types.UPLOADED_REVIEW,
  general: types.UPLOADED_GENERAL_POST,
  sales: types.UPLOADED_LISTING,
} as const;

/** Everybody who shows posts has the new one; its form is done with, unless it holds another post by now. */
const showPost =
  (run: Run, post: PostedPost): AppThunk =>
  (dispatch, getState) => {
    const hasDraft = ownsDraft(getState(), run);
    const form = formOf(post);
    const record = recordOf(post);
    dispatch({ type: types.UPDATED_REVIEWS, _id: post._id, value: record });
    if (hasDraft) {
      dispatch({ type: uploaded[form], createdReview: record, countryFeedCode: selectFeedCountry(getState()) });
      if (form !== 'post') {
        // The chooser shows some members the listing form in its own place.
        if (isInFront(forms[form].route, 'CreatePost')) NavigationService.resetToFeed();
        else for (const route of [forms[form].route, 'CreatePost'] as const) NavigationService.close(route);
        dispatch(forms[form].clear);
      } else if (isInFront(ROUTE_NAMES.RESTAURANT_OPTIONALS, ROUTE_NAMES.BRAND_OPTIONALS)) {
        // The questions about the business end the post when their member leaves them.
        return;
      }
    }
    dispatch(endPost(post, hasDraft));
  };

/** What follows once the server has the post. None of it can undo that. */
const finishPost =
  (run: Run, post: PostedPost, language?: LanguageCode): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    unsent.change(run.owner, run.key, { stage: 'published', draft: post, asked: undefined });
    const attached = handleImages(post);
    void dispatch(fetchImpact());
    quietly(() => trackNewPost(getState(), post));
    if (post.type === ReviewType.General && post.review) tellOfRepost(post._id, language);

    const images = await attached.catch(() => undefined);
    if (images || !post.images?.length) unsent.drop(run.owner, run.key);
    else quietly(() => crashReports.captureMessage('Error updating post images'));
    dispatch(showPost(run, { ...post, images: images ?? [] }));
  };

/** The post with all that belongs to it on the server. */
const complete =
  (run: Run, { review, viewer }: PostRequest): AppThunk<Promise<OutgoingPost>> =>
  async (_, getState) => {
    const restaurant = selectFullRestaurant(getState(), review.restaurant);
    const country =
      review.type === ReviewType.Dish ? restaurant?.country : review.country || getCountryName(getState, viewer);
    const post = await withPreview(await withItems(run, { ...review, restaurant, country }));
    // A later run of the app has to know what the post is about, to give it its photos.
    const { dish, brand, product } = post;
    unsent.change(run.owner, run.key, { draft: { ...unsent.get(run.owner, run.key)?.draft, dish, brand, product } });
    return post;
  };

/** Brings a post of any kind to the server, with what it is about and its photos. */
export const sendPost =
  (run: Run, request: PostRequest): AppThunk<Promise<void>> =>
  (dispatch, getState) =>
    whileSending(run.key, async () => {
      const { review, viewer, language } = request;
      let published: PostedPost;
      try {
        const post = await dispatch(complete(run, request));
        const _id = await atStep('continueToPostReview', publish(run, newPostBody(getState(), post)));
        published = localRecord(post, _id, viewer);
      } catch (error) {
        dispatch(createNewError(run, review, error));
        return;
      }
      await dispatch(finishPost(run, published, language));
    });
