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
import { ownsDraft, type Run } from './run';
import { endPost, selectFeedCountry } from './showChallengeProgress';
import { unsent, whileSending } from './unsent';

export interface PostRequest {
  review: OutgoingPost;
  viewer: Partial<ViewerRecord>;
  /** Of the toast that ends a repost. */
  language?: LanguageCode;
  /** Of the country that the post belongs to; worked out when it is absent. */
  countryName?: string;
}

/** What has become of a post; without its photos it is published all the same. */
export type Outcome = 'published' | 'without photos' | 'failed';

/** The post as the server would answer it now. */
function localRecord(post: OutgoingPost, _id: string, { viewer, countryName }: PostRequest): PostedPost {
  const overall = isReview(post) ? overallOf(post) : undefined;
  const made = {
    user: viewer,
    createdAt: new Date().toISOString(),
    comments: [],
    hashtags: getTagsFromText(post.text),
  };
  const country = post.type === ReviewType.Product ? countryName : post.country;
  return { ...post, ...made, ...{ overall }, _id, country, rating: { ...post.rating, overall } };
}

function tellOfRepost(_id: string, language: LanguageCode = i18n.language): void {
  const message = COPY[language].post.success.repost;
  showFlashMessage({
    duration: 5000,
    onPress: () => NavigationService.navigate({ name: 'Review', params: { review: { _id } } }),
    renderCustomContent: () => (
      <DropdownBanner icon="check-circle" iconColor={COLORS.pesto.p75} iconSize={30} message={message} />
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
  (run: Run, post: PostedPost): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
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
    await dispatch(endPost(post, hasDraft));
  };

/** What follows once the server has the post. None of it can undo that. */
const finishPost =
  (run: Run, post: PostedPost, language?: LanguageCode): AppThunk<Promise<Outcome>> =>
  async (dispatch, getState) => {
    const { owner, key } = run;
    unsent.change(owner, key, { draft: post, postId: post._id, asked: undefined });
    const { images, attached } = handleImages(post);
    void dispatch(fetchImpact());
    quietly(() => trackNewPost(getState(), post));
    if (post.type === ReviewType.General && post.review) tellOfRepost(post._id, language);

    const isWhole = await attached.then(
      () => true,
      () => images.length === 0,
    );
    if (isWhole) unsent.drop(owner, key);
    const shown = dispatch(showPost(run, { ...post, images: isWhole ? images : [] }));
    if (isWhole) return 'published';
    quietly(() => crashReports.captureMessage('Error updating post images'));
    // What is said of the reward would take the place of what is said of the photos.
    await shown;
    return 'without photos';
  };

/** A later run of the app has to know what the post is about, to give it its photos. */
function rememberItems({ owner, key }: Run, { dish, brand, product }: OutgoingPost): void {
  const draft = unsent.get(owner, key)?.draft;
  unsent.change(owner, key, { draft: { ...draft, dish, brand, product } });
}

/** Brings a post of any kind to the server, with what it is about and its photos. */
export const sendPost =
  (run: Run, request: PostRequest): AppThunk<Promise<Outcome>> =>
  (dispatch, getState) =>
    whileSending(run.key, async () => {
      const { review, viewer, countryName = getCountryName(getState, viewer), language } = request;
      let published: PostedPost;
      try {
        const restaurant = selectFullRestaurant(getState(), review.restaurant);
        const post = await withPreview(await withItems(run, { ...review, restaurant }));
        rememberItems(run, post);
        const _id = await atStep('continueToPostReview', publish(run, newPostBody(getState(), post, countryName)));
        published = localRecord(post, _id, { ...request, countryName });
      } catch (error) {
        dispatch(createNewError(run, review, error));
        return 'failed';
      }
      return dispatch(finishPost(run, published, language));
    });
