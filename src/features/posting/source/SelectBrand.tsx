import { useState } from 'react';

import { useTranslation } from '@/i18n/i18n';
import { ROUTE_NAMES } from '@/navigation/routes';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { sendEvent } from '@/tracking/analytics';

import { updatePostBrand } from '../shared/choose';
import { AlgoliaBrandAndRestaurantSearchBox } from './AlgoliaBrandAndRestaurantSearchBox';
import { BrandResults } from './BrandResults';
import { brandChoiceEvents, type ChooseBrand } from './chooseBrand';
import { RecentlyReviewedBrands } from './RecentlyReviewedBrands';
import { recentBrands, selectOwnReviews } from './recentSources';

/** Lets people choose the brand of a product: by its name, or among those that they reviewed last. */
export function SelectBrand() {
  const { t } = useTranslation('post.selectBrand');
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const ownReviews = useAppSelector(selectOwnReviews);
  const recent = recentBrands(
    useAppSelector(({ reviews }) => reviews.all),
    ownReviews,
  );
  const [query, setQuery] = useState('');

  const chooseBrand: ChooseBrand = (brand, foundBy) => {
    // Ignores the second of two quick presses.
    if (!navigation.isFocused()) return;
    dispatch(updatePostBrand(brand));
    navigation.push(ROUTE_NAMES.STEP_2_SELECT_ITEM);
    void sendEvent({ event: brandChoiceEvents[foundBy] });
  };

  return (
    <>
      <AlgoliaBrandAndRestaurantSearchBox label={t('findBrand')} refine={setQuery} />
      {query !== '' && <BrandResults chooseBrand={chooseBrand} query={query} />}
      {query === '' && recent.length > 0 && (
        <RecentlyReviewedBrands brands={recent} chooseBrand={chooseBrand} title={t('recentlyReviewed')} />
      )}
    </>
  );
}
