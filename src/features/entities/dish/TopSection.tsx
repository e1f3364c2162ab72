import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { HorizontalLine } from '@/components/HorizontalLine';
import { Pill } from '@/components/Pill';
import { useTranslation } from '@/i18n/i18n';
import { counted } from '@/i18n/joinWords';
import { useGetRatingsQuery } from '@/services/entityQueries';
import type { DishRecord } from '@/state/records/dish';

import { DetailLine } from '../DetailLine';
import type { OpenPage } from '../frame/EntityPage';
import { PhotoCarousel } from '../photos/PhotoCarousel';
import { ReviewSummary } from '../ReviewSummary';
import { DishInformation } from './DishInformation';
import { ReviewThisDishButton } from './ReviewThisDishButton';

interface Props {
  dish: DishRecord;
  page: OpenPage;
}

/** All that a dish's page shows above the reviews. */
export function TopSection({ dish, page }: Props) {
  const { t } = useTranslation();
  const { _id, isVerified, description, allergens, ingredients } = dish;
  const ratings = useGetRatingsQuery({ of: 'dishes', id: _id }, { refetchOnMountOrArgChange: true });
  const { refetch } = ratings;
  useEffect(() => {
    // Refreshing the page also refreshes the ratings.
    if (page.isLoading) void refetch();
  }, [page.isLoading, refetch]);
  const reviews = dish.reviews ?? dish.reviewsCount ?? 0;

  return (
    <>
      <PhotoCarousel isAwaited={page.isLoading} record={dish} type="dish" />
      <DishInformation dish={dish} isWhole={page.isWhole} />
      <ReviewThisDishButton dish={dish} isWhole={page.isWhole} />
      <Pill onPress={page.report} style={styles.report}>
        {t('app.reportError')}
      </Pill>
      <HorizontalLine />
      {isVerified && (
        <View style={styles.details}>
          <DetailLine label={t('dish.description')}>{description}</DetailLine>
          <DetailLine label={t('dish.allergens')}>{allergens}</DetailLine>
          <DetailLine label={t('dish.ingredients')}>{ingredients}</DetailLine>
        </View>
      )}
      {reviews > 0 && (
        <CustomText style={styles.count}>
          {counted(reviews, t(reviews === 1 ? 'app.review' : 'app.reviews').toLowerCase())}
        </CustomText>
      )}
      <ReviewSummary breakdown={ratings.data} />
    </>
  );
}

const styles = StyleSheet.create({
  report: { marginHorizontal: 12 },
  details: { gap: 8, paddingHorizontal: 16, paddingVertical: 8 },
  count: { paddingHorizontal: 16, paddingVertical: 8, fontFamily: FONTS.Montserrat[600], fontSize: 16 },
});
