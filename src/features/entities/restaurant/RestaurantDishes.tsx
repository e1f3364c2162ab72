import { StyleSheet, View } from 'react-native';

import { FetchingData } from '@/components/FetchingData';
import { PageList } from '@/components/longList/PageList';
import { MovingPart } from '@/components/MovingPart';
import { useTranslation } from '@/i18n/i18n';
import { intersection } from '@/platform/intersection';
import type { MenuDish } from '@/services/entityQueries';
import type { DishRecord } from '@/state/records/dish';
import type { RestaurantRecord } from '@/state/records/restaurant';
import { impressionTypes } from '@/tracking/impressions';

import type { OpenPage } from '../frame/EntityPage';
import { VerticalCard } from '../public/gridCard/VerticalCard';
import { RestaurantFoot } from './RestaurantFoot';
import { RestaurantHead } from './RestaurantHead';
import { useMenu } from './useMenu';

const recheckImpressions = () => intersection.recheck(impressionTypes.dish);

/**
 * The record that the card passes to the page of the dish, which shows it until the whole record has arrived. The
 * restaurant is left out if others serve the dish too, since the page might then show another one first.
 */
const dishOf = ({ id, ...dish }: MenuDish, restaurant: RestaurantRecord): DishRecord => ({
  ...dish,
  _id: id,
  ...(dish.restaurantNames?.length === 1 && { restaurants: [restaurant] }),
});

interface Props {
  restaurant: RestaurantRecord;
  page: OpenPage;
}

/** The restaurant itself, and below it its dishes in two columns. */
export function RestaurantDishes({ restaurant, page }: Props) {
  const { t } = useTranslation('restaurant');
  const menu = useMenu(restaurant._id);
  const count = menu.rows.length;
  return (
    <PageList
      empty={<FetchingData hideLoading text={t('noDishes')} />}
      foot={
        // Dishes push the buttons down, and so does what stands in their place or says that a page has failed.
        <MovingPart cause={count === 0 || menu.status === 'failed' ? menu.status : count}>
          <RestaurantFoot page={page} restaurant={restaurant} />
        </MovingPart>
      }
      header={<RestaurantHead restaurant={restaurant} />}
      list={menu}
      numColumns={2}
      onScroll={recheckImpressions}
      page={page}
      renderRow={(dish, index) => (
        <View style={styles.cell}>
          <VerticalCard index={index} item={dishOf(dish, restaurant)} screen="restaurant" type="dishes" />
        </View>
      )}
      rowName="VerticalCard"
      // Only in place of the first dishes. Below the others, it would move the buttons as it comes and goes.
      waiting={count === 0 && <FetchingData />}
    />
  );
}

const styles = StyleSheet.create({ cell: { alignItems: 'center' } });
