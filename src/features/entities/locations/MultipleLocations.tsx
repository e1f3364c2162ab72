import { FlashList } from '@shopify/flash-list';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { ErrorBoundary } from '@/components/errors/ErrorBoundary';
import { FetchingData } from '@/components/FetchingData';
import { Header } from '@/components/Header';
import { useTranslation } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/routes';
import { intersection } from '@/platform/intersection';
import { PinMap } from '@/platform/map';
import type { RestaurantRecord } from '@/state/records/restaurant';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { impressionTypes } from '@/tracking/impressions';
import { screens } from '@/tracking/vocabulary';

import { HorizontalCard } from '../public/rowCard/HorizontalCard';
import { OutletCallout } from './OutletCallout';

const screen = screens.restaurantOutlets;

/** Leaves space for the pins, which are drawn above their positions. */
const margins = { top: 70, right: 10, bottom: 10, left: 10 };

const recheckImpressions = () => intersection.recheck(impressionTypes.restaurant);

/** The outlets of a business or the places that serve a dish, on a map and in a list. */
export function MultipleLocations({ navigation, route }: ScreenProps<'MultipleLocations'>) {
  const { restaurants = [], header, previousScreen } = route.params ?? {};
  const { t } = useTranslation('restaurant');
  const [activeId, setActiveId] = useState<string>();
  const outlets = restaurants.filter((restaurant): restaurant is RestaurantRecord => Boolean(restaurant?._id));

  useEffect(() => void sendEvent({ event: 'restaurant_outlets_navigation_restaurant_outlets-reached' }), []);

  const navigateToRestaurant = (restaurant_id: string) => {
    const restaurant = outlets.find(({ _id }) => _id === restaurant_id);
    navigation.push('Restaurant', { restaurant, previousScreen: screen });
    void sendEvent({ event: EVENT_NAMES.restaurant.tapRestaurant, data: { screen_name: screen, restaurant_id } });
  };
  const pins = outlets.map(({ _id, name, formatted_address, latitude, longitude }) => ({
    id: _id,
    latitude,
    longitude,
    title: name,
    colour: _id === activeId ? ('blue' as const) : ('red' as const),
    callout: <OutletCallout address={formatted_address} name={name} />,
  }));

  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header canGoBack navigation={navigation} previousScreen={previousScreen} screen={screen} title={header} />
      {outlets.length > 0 && (
        <PinMap
          margins={margins}
          onCalloutPress={navigateToRestaurant}
          onPinPress={setActiveId}
          pins={pins}
          style={styles.map}
        />
      )}
      <View style={styles.list}>
        <FlashList
          ListEmptyComponent={<FetchingData hideLoading text={t('notFound')} />}
          contentContainerStyle={styles.rows}
          data={outlets}
          keyExtractor={({ _id }) => _id}
          onScroll={recheckImpressions}
          renderItem={({ item, index }) => (
            <View style={styles.row}>
              <ErrorBoundary resetKey={item._id} source="HorizontalCard">
                <HorizontalCard index={index} item={item} screen={screen} type="restaurants" />
              </ErrorBoundary>
            </View>
          )}
          scrollEventThrottle={16}
        />
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  map: { flex: 1, width: '100%', minHeight: 200, marginBottom: 8 },
  list: { flex: 1 },
  rows: { paddingHorizontal: 12, paddingBottom: 16 },
  row: { marginBottom: 8 },
});
