import { FetchingData } from '@/components/FetchingData';
import { Retry } from '@/components/Retry';
import { useTranslation } from '@/i18n/i18n';

import { AlgoliaRestaurantResultCard } from './AlgoliaRestaurantResultCard';
import type { ChooseRestaurant } from './chooseRestaurant';
import { MoreRestaurants, type RestaurantHit } from './MoreRestaurants';
import { useHits } from './useHits';

interface Props {
  query: string;
  countryCode: string;
  chooseRestaurant: ChooseRestaurant;
  openAddRestaurantModal: () => void;
}

/** The restaurants in the chosen country that match the query. */
export function RestaurantResults({ query, countryCode, ...actions }: Props) {
  const { t } = useTranslation('post.selectRestaurant');
  const { hits, isSearching, hasFailed, retry } = useHits<Omit<RestaurantHit, 'objectID'>>({
    index: 'prod_RESTAURANTS',
    query,
    countryCode,
  });

  return (
    <>
      {hits.map((hit) => (
        <AlgoliaRestaurantResultCard
          key={hit.objectID}
          onPress={() => actions.chooseRestaurant({ ...hit, _id: hit.objectID }, 'search')}
          restaurant={hit}
        />
      ))}
      {isSearching && hits.length === 0 && <FetchingData text={t('fetching')} />}
      {hasFailed && <Retry retry={retry} />}
      <MoreRestaurants {...actions} countryCode={countryCode} hits={hits} key={query} query={query} />
    </>
  );
}
