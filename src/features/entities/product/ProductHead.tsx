/*
 * Puts together the part of a product's page above its reviews: photos, information, buttons,
 * shops, details, other products and the summary of the ratings. The record may at first be only
 * what the previous screen knew, so the shops and ratings depend on whether the page has arrived.
 * The purchase link is worked out once here and decides about several parts below.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { getPurchaseLinkForUserCountry } from '@/app/utils/purchaseLink';
import { CustomText } from '@/components/CustomText';
import { HorizontalLine } from '@/components/HorizontalLine';
import { toWebAddress } from '@/components/webPages/addresses';
import { useTranslation } from '@/i18n/i18n';
import { counted } from '@/i18n/joinWords';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useGetRatingsQuery } from '@/services/entityQueries';
import { useAppSelector } from '@/state/hooks';
import type { ProductRecord } from '@/state/records/product';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { ChevronButton } from '../ChevronButton';
import { DetailLine } from '../DetailLine';
import type { OpenPage } from '../frame/EntityPage';
import { PhotoCarousel } from '../photos/PhotoCarousel';
import { ReviewSummary } from '../ReviewSummary';
import { OtherProducts } from './OtherProducts';
import { ProductInformation } from './ProductInformation';
import { PurchaseThisProductButton } from './PurchaseThisProductButton';
import { ReviewThisProductButton } from './ReviewThisProductButton';
import { useShops } from './useShops';

interface Props {
  product: ProductRecord;
  page: OpenPage;
}

/** All that a product's page shows above the reviews. */
export function ProductHead({ product, page }: Props) {
  const { t } = useTranslation();
  const navigation = useAppNavigation();
  const { _id, brand, description, allergens, ingredients, isPremium, purchasability } = product;
  // False during loading and also after a failure, so a product that could not be read does not
  // set off the request for its ratings.
  const hasArrived = !page.isLoading && !page.hasFailed;
  const shops = useShops(product, hasArrived);
  // Asks again whenever the page is opened, even if there is a cached answer, so that a review
  // written in between is counted. Until there is an answer, breakdown is undefined.
  const { data: breakdown } = useGetRatingsQuery(
    { of: 'products', id: _id },
    { skip: !hasArrived, refetchOnMountOrArgChange: true },
  );
  const countryCode = useAppSelector((state) => state.location.country.countryCode);
  // Depends on the country in the store, so it can change while the page is open. With a link, a
  // premium product gets the purchase button, and the shops are titled as other buying options
  // instead of as where to buy.
  const link = toWebAddress(getPurchaseLinkForUserCountry(purchasability, countryCode));
  // The second count is used only if the first is missing: reviews of 0 with a reviewsCount of 5
  // gives 0. A count of 0 is shown only once the page is whole, since before that it may just mean
  // that the number is not known yet.
  const reviews = product.reviews ?? product.reviewsCount ?? 0;

  // PhotoCarousel passes the total number of photos, not the number fetched so far, and does not
  // call this for its loading page.
  const sendSwipeImageEvent = (media_count: number) => {
    const about = { screen_name: 'product', entity_type: 'product', entity_id: _id };
    void sendEvent({ event: EVENT_NAMES.media.swipe, data: { ...about, media_count } });
  };
  // Reached only through the button that is shown when there is at least one shop. The next page
  // is told whether a link exists, not the link itself.
  const navigateToRetailers = () => {
    void sendEvent({ event: EVENT_NAMES.retailers.tapRetailersOptions });
    navigation.push('Retailers', { productId: _id, hasPurchaseLink: Boolean(link) });
  };

  return (
    <>
      <PhotoCarousel isAwaited={page.isLoading} onPhoto={sendSwipeImageEvent} record={product} type="product" />
      <ProductInformation product={product} />
      <ReviewThisProductButton isWhole={page.isWhole} product={product} />
      {isPremium && link && <PurchaseThisProductButton product={product} url={link} />}
      <HorizontalLine />
      {shops.length > 0 && (
        <ChevronButton
          chevronColor={COLORS.liquorice.p100}
          handlePress={navigateToRetailers}
          isBold
          subtitle={t('product.retailers.suggestedByMembers')}
          title={t(link ? 'product.retailers.otherBuyingOptions' : 'product.retailers.whereToBuy')}
        />
      )}
      <View style={styles.details}>
        <DetailLine label={t('product.description')}>{description}</DetailLine>
        {brand?.category === 'food' && (
          <>
            <DetailLine label={t('product.allergens')}>{allergens}</DetailLine>
            <DetailLine label={t('product.ingredients')}>{ingredients}</DetailLine>
          </>
        )}
      </View>
      <ChevronButton chevronColor={COLORS.liquorice.p100} handlePress={page.report} title={t('app.reportError')} />
      <OtherProducts product={product} />
      {(page.isWhole || reviews > 0) && (
        <CustomText style={styles.count}>
          {counted(reviews, t(reviews === 1 ? 'app.review' : 'app.reviews').toLowerCase())}
        </CustomText>
      )}
      <ReviewSummary breakdown={breakdown} />
    </>
  );
}

const styles = StyleSheet.create({
  details: { gap: 8, paddingHorizontal: 16, paddingVertical: 8 },
  count: { paddingHorizontal: 16, paddingVertical: 8, fontFamily: FONTS.Montserrat[600], fontSize: 16 },
});
