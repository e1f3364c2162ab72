/*
 * Shows a heading, the chosen country and the paged list of retailers for one product in that
 * country. The pages are kept in the store: `useStoredPages` reads them through the selectors and
 * fetches more through the product service.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { FetchingData } from '@/components/FetchingData';
import { PagedList } from '@/components/longList/PagedList';
import { useStoredPages } from '@/components/longList/useStoredPages';
import { useTranslation } from '@/i18n/i18n';
import { services } from '@/services/services';
import { useAppDispatch } from '@/state/hooks';
import { selectRetailerList } from '@/state/products/selectors';

import { RetailerRow } from './RetailerRow';
import { SelectCountry } from './SelectCountry';

interface Props {
  productId: string;
  /** Empty for anywhere. */
  countryCode: string;
  /**
   * Called when the country is pressed. The parent owns the choice and passes the new code back as
   * `countryCode`. The header stands outside the list, so another country can be chosen even when
   * there are no results.
   */
  changeCountry: () => void;
}

/** The shops and web stores of one country that members named for a product. */
export function RetailerList({ productId, countryCode, changeCountry }: Props) {
  const { t } = useTranslation('product.retailers');
  const dispatch = useAppDispatch();
  // The selectors and both fetches have to use the same product and country. Otherwise the fetched
  // pages would end up in a list that is not the one on show.
  const shops = { productId, countryCode };
  const retailers = useStoredPages({
    selectList: (state) => selectRetailerList(state, productId, countryCode),
    selectIds: (state) => selectRetailerList(state, productId, countryCode).items,
    // `isFirst` marks the request that starts the list, and later ones name their `page` instead.
    fetchFirst: () => dispatch(services.products.fetchProductRetailers({ ...shops, isFirst: true })),
    fetchNext: ({ page }) => dispatch(services.products.fetchProductRetailers({ ...shops, page })),
  });

  return (
    <>
      <View style={styles.header}>
        <CustomText accessibilityRole="header" style={styles.heading}>
          {t('suggestedByMembers')}
        </CustomText>
        <CustomText style={styles.disclaimer}>{t('disclaimer')}</CustomText>
        <SelectCountry color={COLORS.liquorice.p100} countryCode={countryCode} hasChevron onPress={changeCountry} />
      </View>
      <PagedList
        empty={<FetchingData hideLoading text={t('noResults')} />}
        list={retailers}
        renderRow={(retailer) => <RetailerRow retailer={retailer} />}
        rowName="RetailerRow"
        skeleton={<FetchingData text={t('loading')} />}
      />
    </>
  );
}

const styles = StyleSheet.create({
  header: { gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  heading: { fontFamily: FONTS.Montserrat[600], fontSize: 16, lineHeight: 22 },
  disclaimer: { marginBottom: 4, fontSize: 12, lineHeight: 18, color: COLORS.liquorice.p80 },
});
