/*
 * Searches the brand index for the query and lists the hits as cards, with a button for a new
 * brand below. useHits supplies both the hits and the state of the search; a press on a card goes
 * to chooseBrand, while the button opens NewBrandModal.
 */
import { FetchingData } from '@/components/FetchingData';
import { ModalActionButtonContainer } from '@/components/ModalActionButtonContainer';
import { Retry } from '@/components/Retry';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { AlgoliaBrandResultCard, type FoundBrand } from './AlgoliaBrandResultCard';
import type { ChooseBrand } from './chooseBrand';
import { useHits } from './useHits';

interface Props {
  query: string;
  chooseBrand: ChooseBrand;
}

/** The brands that match the query, and a button that adds a new one. */
export function BrandResults({ query, chooseBrand }: Props) {
  const { t } = useTranslation('post.selectBrand');
  const navigation = useAppNavigation();
  const { hits, isSearching, hasFailed, retry } = useHits<FoundBrand>({ index: 'prod_BRANDS', query });

  // The query goes along so that the modal knows what was typed: a search for "Bean There" can end
  // in a new brand of that name without typing it again.
  const addBrand = () => {
    void sendEvent({ event: EVENT_NAMES.brand.initiateAddBrand });
    navigation.navigate('NewBrandModal', { query });
  };

  // Hits are drawn whatever the state of the search, so any that are still held stay above Retry
  // after a failure. The loading or "no brands" text needs an empty list. A chosen hit gets its
  // objectID as _id, which FoundBrand lacks.
  return (
    <>
      {hits.map((hit) => (
        <AlgoliaBrandResultCard
          brand={hit}
          key={hit.objectID}
          onPress={() => chooseBrand({ ...hit, _id: hit.objectID }, 'search')}
        />
      ))}
      {hasFailed ? (
        <Retry retry={retry} />
      ) : (
        hits.length === 0 && (
          <FetchingData hideLoading={!isSearching} text={t(isSearching ? 'fetchingBrand' : 'noBrands')} />
        )
      )}
      <ModalActionButtonContainer active label={t('addBrand')} onPress={addBrand} />
    </>
  );
}
