import { useState } from 'react';

import { ErrorLine } from '@/components/forms/ErrorLine';
import { FetchingData } from '@/components/FetchingData';
import { ModalActionButtonContainer } from '@/components/ModalActionButtonContainer';
import { useOnePress } from '@/components/useOnePress';
import { failureKey } from '@/i18n/failureKey';
import { useTranslation } from '@/i18n/i18n';
import type { Hit } from '@/platform/hostedSearch';
import { purposeChanged } from '@/platform/latePress';
import type { RestaurantRecord } from '@/state/records/restaurant';

import { AddRestaurantPrompt } from './AddRestaurantPrompt';
import { AlgoliaRestaurantResultCard, type FoundRestaurant } from './AlgoliaRestaurantResultCard';
import type { ChooseRestaurant } from './chooseRestaurant';
import { findMoreRestaurants } from './findMoreRestaurants';

export type RestaurantHit = Hit<FoundRestaurant & { google_place_id?: string }>;

interface Props {
  /** If the query changes, give the component another `key`. */
  query: string;
  countryCode: string;
  /** The restaurants that are listed already. */
  hits: RestaurantHit[];
  chooseRestaurant: ChooseRestaurant;
  openAddRestaurantModal: () => void;
}

/** A button that searches the maps service as well. After that, people can ask for a restaurant that is still missing. */
export function MoreRestaurants({ query, countryCode, hits, chooseRestaurant, openAddRestaurantModal }: Props) {
  const { t } = useTranslation();
  const [found, setFound] = useState<RestaurantRecord[]>();
  const [hasFailed, setHasFailed] = useState(false);

  const [findMore, isLooking] = useOnePress(async () => {
    setHasFailed(false);
    const knownPlaces = hits.map(({ google_place_id }) => google_place_id);
    try {
      setFound(await findMoreRestaurants({ query, countryCode, knownPlaces }));
      // The new rows appear where the button was, and must not take a second quick press.
      purposeChanged();
    } catch {
      setHasFailed(true);
    }
  });
  const isKnown = ({ _id }: RestaurantRecord) => hits.some(({ objectID }) => objectID === _id);

  return (
    <>
      {isLooking && <FetchingData text={t('post.selectRestaurant.fetchingMore')} />}
      {found
        ?.filter((restaurant) => !isKnown(restaurant))
        .map((restaurant) => (
          <AlgoliaRestaurantResultCard
            key={restaurant._id}
            onPress={() => chooseRestaurant(restaurant, 'search')}
            restaurant={{ ...restaurant, address: restaurant.formatted_address, imagePath: restaurant.image?.path }}
          />
        ))}
      {!found && (
        <>
          {hasFailed && <ErrorLine>{t(failureKey())}</ErrorLine>}
          <ModalActionButtonContainer active label={t('post.selectRestaurant.findMore')} onPress={findMore} />
        </>
      )}
      {found?.length === 0 && hits.length === 0 && (
        <FetchingData hideLoading text={t('post.selectRestaurant.notFound')} />
      )}
      {(found || hasFailed) && <AddRestaurantPrompt openAddRestaurantModal={openAddRestaurantModal} />}
    </>
  );
}
