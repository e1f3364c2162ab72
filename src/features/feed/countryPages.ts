import { services } from '@/services/services';
import type { AppThunk } from '@/state/types';

interface Page {
  isFetchInitial?: boolean;
  skip?: number;
  /** The ids of the posts to leave out, joined by commas. */
  nin?: string;
}

interface Choice extends Page {
  countryCode?: string;
  /**
   * The country that was shown until now, if the viewer has just switched. After a switch from their own country to
   * "anywhere", the feed still starts with nearby posts.
   */
  previousCountry?: string;
}

/** A page of posts from the chosen country. The phone's position is only sent for the country that it is in. */
export const fetchCountryPage =
  ({ countryCode, previousCountry, ...page }: Choice): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const { country, position } = getState().location;
    const chosen = countryCode ?? country.countryFeed;
    // `chosen` is empty for "anywhere".
    const isHere = (chosen || previousCountry || '') === country.countryCode;
    return dispatch(
      services.reviews.fetchFeedTabReviews({
        feedType: 'country',
        countryCode: chosen,
        isOtherCountry: previousCountry !== undefined,
        ...(isHere && { latitude: position.latitudeIP, longitude: position.longitudeIP }),
        ...page,
      }),
    );
  };
