/*
 * Draws one record of a grid or strip by choosing the cell that fits its type. `VerticalCard` sets
 * the frame and works out which screen impressions count for; `RenderInfo` then passes record and
 * context to the cell. Only brands and products use that impression screen, as dishes report the
 * plain screen and the other two report no impressions.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { getEntry } from '@/state/getEntry';
import type { BrandRecord } from '@/state/records/brand';
import type { CollectionRecord } from '@/state/records/collection';
import type { DishRecord } from '@/state/records/dish';
import type { ProductRecord } from '@/state/records/product';
import type { RestaurantRecord } from '@/state/records/restaurant';
import { screens } from '@/tracking/vocabulary';

import type { RowContext } from '../rowCard/rowTap';
import { BrandInfo } from './BrandInfo';
import { cardWidth } from './cardWidth';
import { CollectionInfo } from './CollectionInfo';
import { DishInfo } from './DishInfo';
import { ProductInfo } from './ProductInfo';
import { RestaurantInfo } from './RestaurantInfo';

/** What a grid can show. */
export type GridItem =
  | { type: 'brands'; item: BrandRecord }
  | { type: 'collections'; item: CollectionRecord }
  | { type: 'dishes'; item: DishRecord }
  | { type: 'products'; item: ProductRecord }
  | { type: 'restaurants'; item: RestaurantRecord };

/**
 * The union ties each `type` to its kind of record, so a brand cannot be passed as a dish.
 */
type Props = GridItem &
  RowContext & {
    /** The tab of the explore screen that shows the card. */
    category?: string;
    /** "horizontal" in a strip that scrolls sideways. */
    layout?: 'horizontal' | '';
    /** Called on screens where a press chooses a collection instead of opening it. */
    handlePress?: () => void;
  };

function RenderInfo(props: Props & { impressionScreen?: string }) {
  const { screen, section, index, impressionScreen, handlePress } = props;
  // Built from named fields, so that props such as `item` or `handlePress` stay out of the context
  // used for opening pages.
  const context = { screen, section, index };

  // Switching on `props.type` itself lets TypeScript narrow `props.item` to the matching record. A
  // type outside the union, possible only at run time, renders an empty card.
  switch (props.type) {
    case 'brands':
      return <BrandInfo brand={props.item} impressionScreen={impressionScreen} {...context} />;
    case 'collections':
      return <CollectionInfo collection={props.item} handlePress={handlePress} {...context} />;
    case 'dishes':
      return <DishInfo dish={props.item} {...context} />;
    case 'products':
      return <ProductInfo impressionScreen={impressionScreen} product={props.item} {...context} />;
    case 'restaurants':
      return <RestaurantInfo restaurant={props.item} {...context} />;
    default:
      return null;
  }
}

/** One record as a card of a grid or a strip. */
export const VerticalCard = memo(function VerticalCard({ category = '', layout = '', ...card }: Props) {
  const { type, screen } = card;
  // On the explore screen the name is looked up by the tab in `category`; elsewhere the screen
  // counts under its own name.
  const impressionScreen = screen === 'explore' ? getEntry(screens.exploreContainer, category) : screen;
  // Dishes and products have several lines below the picture, so their card gets a minimum height
  // and the shadow that their flat cells lack.
  const hasLines = type === 'dishes' || type === 'products';
  return (
    <View style={[styles.card, hasLines && styles.highCard, layout === 'horizontal' && styles.stripCard]}>
      <RenderInfo {...card} impressionScreen={impressionScreen} />
    </View>
  );
});

/**
 * `stripCard` comes last in the style list, so its width of 160 replaces `cardWidth`. The minimum
 * height of 260 evens out cards with different numbers of lines.
 */
const styles = StyleSheet.create({
  card: { width: cardWidth, marginVertical: 6, backgroundColor: COLORS.white, borderRadius: 4 },
  highCard: { minHeight: 260, boxShadow: '0 1px 5px rgba(97, 97, 97, 0.15)' },
  stripCard: { width: 160 },
});
