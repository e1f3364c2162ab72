/*
 * Draws the upper part of a brand's page, from the banner down to the choice of order. It holds no
 * state of its own: the record, the functions of the page and the current order come in as props,
 * and a newly chosen order goes out through `switchSort`. Parts whose data is absent are left out,
 * so the same component serves a record that is still incomplete and one that is fully loaded.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { ActionButton } from '@/components/ActionButton';
import { Avatar } from '@/components/Avatar';
import { CustomText } from '@/components/CustomText';
import { HorizontalLine } from '@/components/HorizontalLine';
import { OptimizedImage } from '@/components/OptimizedImage';
import { Pill } from '@/components/Pill';
import { Sections } from '@/components/Sections';
import { toWebAddress } from '@/components/webPages/addresses';
import { useTranslation } from '@/i18n/i18n';
import { counted } from '@/i18n/joinWords';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import type { BrandProductsSort } from '@/state/products/actions';
import type { BrandRecord } from '@/state/records/brand';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import type { OpenPage } from '../frame/EntityPage';
import { ReviewAProductInBrandButton } from './ReviewAProductInBrandButton';

/**
 * Positions matter here: a tapped section comes back as an index that is looked up in this list,
 * so index 1 means 'recent'. An index outside the list keeps the current order.
 */
const sorts: readonly BrandProductsSort[] = ['most reviewed', 'recent', 'best rated'];

interface Props {
  brand: BrandRecord;
  page: OpenPage;
  sort: BrandProductsSort;
  switchSort: (sort: BrandProductsSort) => void;
}

/** All that a brand's page shows above the products. */
export function BrandHead({ brand, page, sort, switchSort }: Props) {
  const { t } = useTranslation();
  const navigation = useAppNavigation();
  // The default replaces only undefined. A website that is null goes on to `toWebAddress` as it
  // is.
  const { _id, name, description, website = '', banner, image } = brand;
  // Decides whether there is a website button at all. The tests expect none for a `javascript:`
  // address.
  const uri = toWebAddress(website);
  // The list in the record takes precedence over the separate number, even when it is empty:
  // `products: []` beside `productsCount: 5` gives 0. A record with neither gives 0 too, so a zero
  // alone does not tell whether the products are known.
  const count = brand.products?.length ?? brand.productsCount ?? 0;
  // Only a picture that belongs to a business is a logo.
  const hasLogo = typeof image === 'object' && Boolean(image?.path && 'business' in image && image.business);

  // Reached only through the button, which is rendered only if `uri` is truthy. The event carries
  // the website as the record has it, while the web view gets the converted address. Sending is
  // not awaited, so the page opens without waiting for it.
  const goToWebsite = () => {
    const data = { screen_name: 'brand', link_url: website, entity_type: 'brand', entity_id: _id };
    void sendEvent({ event: EVENT_NAMES.link.tapLink, data });
    navigation.push('WebViewContainer', { uri });
  };

  // A count above 0 is shown at once, but a 0 has to wait for `page.isWhole`; otherwise a record
  // with just a name would claim "0 products" while loading. The choice of order needs at least
  // one product.
  return (
    <>
      {banner?.path && <OptimizedImage path={banner.path} style={styles.banner} />}
      {hasLogo && (
        <View style={styles.logo}>
          <Avatar brand={brand} w={100} />
        </View>
      )}
      <CustomText accessibilityRole="header" style={styles.name}>
        {name}
      </CustomText>
      <HorizontalLine />
      <View style={styles.block}>
        {Boolean(description) && <CustomText style={styles.description}>{description}</CustomText>}
        {uri && <ActionButton icon="external-link" label={t('app.viewWebsite')} onPress={goToWebsite} />}
      </View>
      <ReviewAProductInBrandButton brand={brand} />
      <Pill onPress={page.report} style={styles.report}>
        {t('app.reportError')}
      </Pill>
      {(page.isWhole || count > 0) && (
        <CustomText style={styles.count}>
          {counted(count, t(count === 1 ? 'app.product' : 'app.products').toLowerCase())}
        </CustomText>
      )}
      {count > 0 && (
        <View style={styles.sorts}>
          <Sections
            active={sort}
            display={t('brand.sort', { returnObjects: true })}
            fromBrand
            handleSection={(_, index) => switchSort(sorts[index] ?? sort)}
            screen="brand"
            sections={sorts}
          />
        </View>
      )}
    </>
  );
}

/**
 * The banner keeps its shape at any width: 365 wide makes it 135 high.
 */
const styles = StyleSheet.create({
  banner: { width: '100%', aspectRatio: 73 / 27, backgroundColor: COLORS.liquorice.p30 },
  logo: { alignItems: 'center', marginTop: 12 },
  name: {
    marginTop: 12,
    paddingHorizontal: 16,
    fontFamily: FONTS.Montserrat[600],
    fontSize: 22,
    lineHeight: 28,
    textAlign: 'center',
  },
  block: { gap: 12, paddingHorizontal: 12, paddingVertical: 4 },
  description: { padding: 12, lineHeight: 20, backgroundColor: COLORS.liquorice.p20, borderRadius: 4 },
  report: { marginHorizontal: 12 },
  count: { paddingHorizontal: 16, paddingTop: 8, fontFamily: FONTS.Montserrat[600], fontSize: 16 },
  sorts: { paddingLeft: 16, paddingVertical: 4 },
});
