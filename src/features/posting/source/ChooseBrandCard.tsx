import { capitalizeString } from '@/app/utils/text';
import { getCategoryLabel } from '@/state/categories/getCategoryLabel';
import { selectProductCategories } from '@/state/categories/selectors';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector } from '@/state/hooks';
import { getEntry } from '@/state/getEntry';
import type { BrandRecord } from '@/state/records/brand';

import { SourceCard } from './SourceCard';

interface Props {
  brand: BrandRecord;
  chooseBrand: () => void;
}

export function ChooseBrandCard({ brand: { name, categories = [], category }, chooseBrand }: Props) {
  const language = useAppSelector(selectDeviceLanguage);
  const categoryRecord = getEntry(useAppSelector(selectProductCategories), categories[0] ?? '');
  const details = categoryRecord ? getCategoryLabel(categoryRecord, language) : category;
  return (
    <SourceCard
      details={capitalizeString(details)}
      name={name}
      nameLines={1}
      onPress={chooseBrand}
      testID="choose-brand-card"
    />
  );
}
