import { LOG_OUT } from '../auth/actionTypes';
import { countriesObj } from '../countries';
import type { ReviewRecord } from '../records/review';
import type { FeedList } from '../shapes';
import type { ReviewsAction } from './actions';
import * as types from './actionTypes';
import * as steps from './feedList';

export interface CountryFeed extends FeedList {
  /** False while a new first page is on its way. `hasFetched`, which the other feeds use for this, stays true here. */
  fetched: boolean;
}

const emptyFeed: CountryFeed = { ...steps.emptyFeed, fetched: false };

/** Posts have the name of their country as the maps service writes it. */
function isShownIn(countryFeedCode: string | undefined, { restaurant, country }: ReviewRecord): boolean {
  if (!countryFeedCode) return true;
  const chosen = countriesObj[countryFeedCode];
  return chosen !== undefined && (chosen.google ?? chosen.name) === (restaurant?.country ?? country);
}

/** Listings have the plain name of their country. The feed of the whole world does not show new listings at once. */
function isListedIn(countryFeedCode = '', { country }: ReviewRecord): boolean {
  const chosen = countriesObj[countryFeedCode];
  return chosen !== undefined && chosen.name === country;
}

/** Posts from the chosen country, or from anywhere. */
export function country(state: CountryFeed = emptyFeed, action: ReviewsAction): CountryFeed {
  switch (action.type) {
    case types.FETCHING_REVIEWS_COUNTRY_INITIAL:
      return {
        ...state,
        // If the country has changed, the old posts do not stay until the new page arrives.
        ...(action.isOtherCountry && { items: [], itemsNewlyPosted: [] }),
        fetched: false,
        isLoading: true,
        error: false,
      };
    case types.FETCHING_REVIEWS_COUNTRY_OLDER:
      return steps.nextPageRequested(state);
    case types.RECEIVED_REVIEWS_COUNTRY_INITIAL:
      return { ...steps.firstPageReceived(state, action.data, action.omitted), fetched: true };
    case types.RECEIVED_REVIEWS_COUNTRY_OLDER:
      return steps.nextPageReceived(state, action.data);
    case types.ERROR_FETCHING_REVIEWS_COUNTRY_INITIAL:
    case types.ERROR_FETCHING_REVIEWS_COUNTRY_OLDER:
      return steps.pageFailed(state);
    case types.CLEAR_COUNTRY_FEED_NEWLY_POSTED_REVIEWS:
      // Only `itemsNewlyPosted` is cleared: its posts stay in the feed.
      return steps.newPostsJoined(state);
    case types.POST_REVIEW_COMPLETE:
      return isShownIn(action.countryFeedCode, action.data) ? steps.withNewPost(state, action.data) : state;
    case types.UPLOADED_LISTING:
      return isListedIn(action.countryFeedCode, action.createdReview)
        ? steps.withNewListing(state, action.createdReview)
        : state;
    case types.DELETED_REVIEW:
      return steps.withoutReview(state, action.reviewID);
    case LOG_OUT:
      return emptyFeed;
    default:
      return state;
  }
}
