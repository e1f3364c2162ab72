import type { BrandRecord } from '@/state/records/brand';

import { ChooseBrandCard } from './ChooseBrandCard';
import type { ChooseBrand } from './chooseBrand';
import { SourceSection } from './SourceSection';

interface Props {
  title: string;
  brands: BrandRecord[];
  chooseBrand: ChooseBrand;
}

export const RecentlyReviewedBrands = ({ title, brands, chooseBrand }: Props) => (
  <SourceSection title={title}>
    {brands.map((brand) => (
      <ChooseBrandCard brand={brand} chooseBrand={() => chooseBrand(brand, 'recent')} key={brand._id} />
    ))}
  </SourceSection>
);
