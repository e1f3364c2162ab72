import { services } from '@/services/services';
import type { AppThunk } from '@/state/types';

interface Page {
  isFetchInitial?: boolean;
  skip?: number;
  nin?: string;
}

interface Choice extends Page {
  countryCode?: string;
  /** The country shown before: a feed from anywhere begins near whoever looked at their own. */
  before?: string;
}

/** A page of posts from the chosen country. Only the country where the phone is can be told the place. */
export const fetchCountryPage =
  ({ countryCode, before, ...page }: Choice): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const { country, position } = getState().location;
    const chosen = countryCode ?? country.countryFeed;
    const isHere = (chosen || before || '') === country.countryCode;
    return dispatch(
      services.reviews.fetchFeedTabReviews({
        feedType: 'country',
        countryCode: chosen,
        isOtherCountry: before !== undefined,
        ...(isHere && { latitude: position.latitudeIP, longitude: position.longitudeIP }),
        ...page,
      }),
    );
  };
