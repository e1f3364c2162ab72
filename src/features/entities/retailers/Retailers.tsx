/*
 * Shows the retailers of the product in the route, for the viewer's country until another one is
 * chosen. `ChangeLocation` sets the choice, which changes the `key` of `RetailerList`. The list is
 * then mounted anew and starts with the first page of the new country, keeping nothing of the old
 * one.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { recordIdOf } from '@/app/utils/slugs';
import { FetchingData } from '@/components/FetchingData';
import { Header } from '@/components/Header';
import { ChangeLocation } from '@/components/location/ChangeLocation';
import { useTranslation } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/routes';
import { useAppSelector } from '@/state/hooks';
import { selectRetailerList } from '@/state/products/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { RetailerList } from './RetailerList';

const wayBack = { screen: 'retailers', previousScreen: 'product' };

/** Where members have found a product, in one country at a time. */
export function Retailers({ navigation, route }: ScreenProps<'Retailers'>) {
  const { productId: routeProductId, hasPurchaseLink = false } = route.params ?? {};
  // Can be missing if the route has no usable id. The page then says that there are no results and
  // asks the server for nothing.
  const productId = recordIdOf('product', { _id: routeProductId });
  const { t } = useTranslation('product.retailers');
  const here = useAppSelector((state) => state.location.country.countryCode);
  // Undefined until somebody chooses, which is different from an empty code, the choice of
  // anywhere.
  const [chosen, setChosen] = useState<string>();
  const [isChangeLocationActive, setIsChangeLocationActive] = useState(false);
  // `??` lets an empty choice stand. With `||`, choosing anywhere would fall back to the viewer's
  // own country.
  const countryCode = chosen ?? here;
  // Hooks must run on each render, so a missing product is looked up as an empty id.
  const resultCount = useAppSelector((state) => selectRetailerList(state, productId ?? '', countryCode).items.length);

  const reportView = useEffectEvent(() => {
    const data = { country: countryCode, product_id: productId, fetched_results: resultCount };
    void sendEvent({ event: EVENT_NAMES.retailers.viewRetailers, data });
  });
  // Reports one view per mount, not one per country. The count is what the store holds at that
  // moment, so it does not include pages fetched later.
  useEffect(() => reportView(), []);

  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header
        {...wayBack}
        canGoBack
        navigation={navigation}
        title={t(hasPurchaseLink ? 'otherBuyingOptions' : 'whereToBuy')}
      />
      {productId ? (
        <RetailerList
          changeCountry={() => setIsChangeLocationActive(true)}
          countryCode={countryCode}
          key={`${productId} ${countryCode}`}
          productId={productId}
        />
      ) : (
        <FetchingData hideLoading text={t('noResults')} />
      )}
      <ChangeLocation
        changeCountryCode={(choice) => setChosen(choice.countryCode)}
        countryCode={countryCode}
        handleModalActive={() => setIsChangeLocationActive(false)}
        screen="retailers"
        searchType="retailers"
        visible={isChangeLocationActive}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: COLORS.white } });
