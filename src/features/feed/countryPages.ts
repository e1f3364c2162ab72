import { services } from '@/services/services';
import type { AppThunk } from '@/state/types';

interface Page {
  isFetchInitial?: boolean;
  skip?: number;
  nin?: string;
}

interface Choice extends Page {
  countryCode?: string;
  /** The country shown before. If the phone is there, a feed from anywhere begins with what is near. */
  before?: string;
}

/** A page of posts from the chosen country. The phone's position is only sent for the country that it is in. */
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
