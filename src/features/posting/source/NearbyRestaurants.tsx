import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { RefreshIcon } from '@/components/icons/RefreshIcon';
import { Loading } from '@/components/Loading';
import { useOnePress } from '@/components/useOnePress';
import { useTranslation } from '@/i18n/i18n';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectNearbyRestaurants } from '@/state/restaurants/selectors';

import { ChooseRestaurantCard } from './ChooseRestaurantCard';
import type { ChooseRestaurant } from './chooseRestaurant';
import { refreshRestaurantsNearMe } from './refreshRestaurantsNearMe';
import { SourceSection } from './SourceSection';

export function NearbyRestaurants({ chooseRestaurant }: { chooseRestaurant: ChooseRestaurant }) {
  const { t } = useTranslation('app');
  const dispatch = useAppDispatch();
  const { isLoading } = useAppSelector(({ restaurants }) => restaurants.review);
  // A failed fetch may have left an entry without a record.
  const restaurants = useAppSelector(selectNearbyRestaurants).filter(({ _id }) => _id);
  const [refresh, isBusy] = useOnePress(() => dispatch(refreshRestaurantsNearMe()));

  return (
    <SourceSection
      control={
        <View style={styles.control}>
          {isLoading || isBusy ? (
            <Loading color={COLORS.tangerine.p100} size={20} />
          ) : (
            <Pressable accessibilityLabel="refresh" accessibilityRole="button" onPress={refresh} style={styles.control}>
              <RefreshIcon color={COLORS.tangerine.p100} height={24} width={24} />
            </Pressable>
          )}
        </View>
      }
      title={t('nearMe')}
    >
      {restaurants.map((restaurant) => (
        <ChooseRestaurantCard
          chooseRestaurant={() => chooseRestaurant(restaurant, 'nearby')}
          key={restaurant._id}
          restaurant={restaurant}
        />
      ))}
    </SourceSection>
  );
}

const styles = StyleSheet.create({
  control: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
