/*
 * Turns one brand hit into a result card with the brand's category and its number of reviews. The
 * category label comes from the store, in the device's language, while the press is left to the
 * parent.
 */
import { capitalizeString } from '@/app/utils/text';
import { useTranslation } from '@/i18n/i18n';
import { counted } from '@/i18n/joinWords';
import { getCategoryLabel } from '@/state/categories/getCategoryLabel';
import { selectProductCategories } from '@/state/categories/selectors';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector } from '@/state/hooks';
import { getEntry } from '@/state/getEntry';
import type { BrandRecord } from '@/state/records/brand';

import { ResultCard, ResultLine } from './ResultCard';

/**
 * The id is left out because the card doesn't need it; BrandResults fills it in from objectID when
 * a brand is chosen.
 */
export type FoundBrand = Omit<BrandRecord, '_id'> & { imagePath?: string };

interface Props {
  brand: FoundBrand;
  onPress: () => void;
}

export function AlgoliaBrandResultCard({ brand, onPress }: Props) {
  const { t } = useTranslation('app');
  const language = useAppSelector(selectDeviceLanguage);
  const { name, imagePath, categories = [], category, reviewsCount = 0 } = brand;
  // Just the first of the brand's categories is looked up. If the store has no record of it, for
  // instance before the categories are loaded, the card falls back on the hit's own category text.
  const categoryRecord = getEntry(useAppSelector(selectProductCategories), categories[0] ?? '');
  return (
    <ResultCard
      imagePath={imagePath}
      name={name}
      onPress={onPress}
      placeholder="icon_brand_white"
      placeholderID="brand icon"
    >
      <ResultLine>
        {capitalizeString(categoryRecord ? getCategoryLabel(categoryRecord, language) : category)}
      </ResultLine>
      <ResultLine>{counted(reviewsCount, t('reviews').toLowerCase())}</ResultLine>
    </ResultCard>
  );
}
