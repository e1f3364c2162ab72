import { capitalizeString } from '@/app/utils/text';
import { useProductCategory } from '@/features/entities/public/useProductCategory';
import type { ProductEntry } from '@/state/products/actions';
import type { ProductRecord } from '@/state/records/product';
import { referencedRecord } from '@/state/records/reference';

import { ItemCard } from './ItemCard';

interface Props {
  product: ProductEntry;
  chooseProduct: () => void;
}

export function ChooseProductCard({ product, chooseProduct }: Props) {
  const { name, image, subcategory, subcategoryID } = product;
  const category =
    useProductCategory(product as ProductRecord) ?? referencedRecord(subcategoryID)?.label?.en ?? subcategory;
  return (
    <ItemCard
      details={capitalizeString(category)}
      image={image}
      name={capitalizeString(name)}
      onPress={chooseProduct}
      testID="choose-product-card"
    />
  );
}
