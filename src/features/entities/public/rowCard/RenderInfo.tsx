/*
 * Chooses the row component that fits the kind of a record. `HorizontalCard` passes in the record
 * with its context, and the chosen component draws the row and handles its taps. Singular and
 * plural names of a kind lead to the same component. A new kind needs both a member in `RowItem`
 * and a case in the switch.
 */
import type { ArticleRecord } from '@/state/records/article';
import type { BrandRecord } from '@/state/records/brand';
import type { CollectionRecord } from '@/state/records/collection';
import type { DishRecord } from '@/state/records/dish';
import type { HashtagRecord } from '@/state/records/hashtag';
import type { ProductRecord } from '@/state/records/product';
import type { RestaurantRecord } from '@/state/records/restaurant';
import type { UserRecord } from '@/state/records/user';

import { ArticleInfo } from './ArticleInfo';
import { BrandInfo } from './BrandInfo';
import { CollectionInfo } from './CollectionInfo';
import { DishInfo } from './DishInfo';
import { HashtagInfo } from './HashtagInfo';
import { ProductInfo } from './ProductInfo';
import { RestaurantInfo } from './RestaurantInfo';
import type { RowContext } from './rowTap';
import { UserInfo } from './UserInfo';

/** What a row can show. Lists name most kinds in the plural, entries of collections in the singular. */
export type RowItem =
  | { type: 'articles'; item: ArticleRecord }
  | { type: 'brand' | 'brands'; item: BrandRecord }
  | { type: 'collections'; item: CollectionRecord }
  | { type: 'dish' | 'dishes'; item: DishRecord }
  | { type: 'hashtags'; item: HashtagRecord }
  | { type: 'product' | 'products'; item: ProductRecord }
  | { type: 'restaurant' | 'restaurants'; item: RestaurantRecord }
  | { type: 'users'; item: UserRecord };

/**
 * The intersection keeps `type` and `item` tied together, so a record cannot be passed under the
 * name of another kind.
 */
type Props = RowItem & RowContext & { impressionScreen?: string };

export function RenderInfo(props: Props) {
  const { screen, section, index, impressionScreen } = props;
  // Built field by field, because the row components collect their remaining props as context;
  // passing on all props would carry `type` and `item` into it.
  const context = { screen, section, index };
  // For the brand, product and restaurant rows, which wrap themselves in an `ImpressionTarget` and
  // take this extra prop out of their context again.
  const trackedContext = { ...context, impressionScreen };

  // Switching on `props.type` narrows `props.item` to the matching record, so no case needs a
  // cast.
  switch (props.type) {
    case 'articles':
      return <ArticleInfo article={props.item} {...context} />;
    case 'brand':
    case 'brands':
      return <BrandInfo brand={props.item} {...trackedContext} />;
    case 'collections':
      return <CollectionInfo collection={props.item} {...context} />;
    case 'dish':
    case 'dishes':
      return <DishInfo dish={props.item} {...context} />;
    case 'hashtags':
      return <HashtagInfo hashtag={props.item} {...context} />;
    case 'product':
    case 'products':
      return <ProductInfo product={props.item} {...trackedContext} />;
    case 'restaurant':
    case 'restaurants':
      return <RestaurantInfo restaurant={props.item} {...trackedContext} />;
    case 'users':
      return <UserInfo user={props.item} {...context} />;
    // The types allow no other kind, but data at run time may have one; it then gives no row
    // instead of an error.
    default:
      return null;
  }
}
