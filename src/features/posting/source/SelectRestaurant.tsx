import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ChangeLocation } from '@/components/location/ChangeLocation';
import { YourLocation } from '@/components/location/YourLocation';
import { useIsCramped } from '@/components/useIsCramped';
import { useTranslation } from '@/i18n/i18n';
import { ROUTE_NAMES } from '@/navigation/routes';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { updatePostRestaurant } from '../shared/choose';
import { AlgoliaBrandAndRestaurantSearchBox } from './AlgoliaBrandAndRestaurantSearchBox';
import { type ChooseRestaurant, restaurantChoiceEvents } from './chooseRestaurant';
import { RecentAndNearbyRestaurants } from './RecentAndNearbyRestaurants';
import { refreshRestaurantsNearMe } from './refreshRestaurantsNearMe';
import { RestaurantResults } from './RestaurantResults';

const countryClosed = {
  event: EVENT_NAMES.navigation.tapBack,
  data: { source_screen: screens.changeLocation, destination_screen: screens.postSelectRestaurant },
};

/** Lets people choose the restaurant of a dish: by its name, among those that they reviewed last, or nearby. */
export function SelectRestaurant() {
  const { t } = useTranslation('post.selectRestaurant');
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const countryCode = useAppSelector(({ location }) => location.country?.postReview || '');
  const isCramped = useIsCramped();
  const [query, setQuery] = useState('');
  const [changeLocationModalActive, setChangeLocationModalActive] = useState(false);

  const fetchNearby = useEffectEvent(() => void dispatch(refreshRestaurantsNearMe()));
  useEffect(() => fetchNearby(), []);

  const chooseRestaurant: ChooseRestaurant = (restaurant, foundBy) => {
    // Ignores the second of two quick presses.
    if (!navigation.isFocused()) return;
    dispatch(updatePostRestaurant(restaurant));
    navigation.push(ROUTE_NAMES.STEP_2_SELECT_ITEM);
    void sendEvent({ event: restaurantChoiceEvents[foundBy] });
  };
  const openAddRestaurantModal = () => {
    void sendEvent({ event: EVENT_NAMES.restaurant.initiateAddRestaurant });
    navigation.navigate('AddRestaurantModal');
  };
  const openLocationModal = () => {
    setChangeLocationModalActive(true);
    void sendEvent({ event: EVENT_NAMES.countries.initiateChangeCountry, data: { screen_name: screens.createReview } });
  };
  const closeLocationModal = () => {
    void sendEvent(countryClosed);
    setChangeLocationModalActive(false);
  };

  return (
    <>
      <AlgoliaBrandAndRestaurantSearchBox label={t('queryPlaceholder')} refine={setQuery} />
      {!isCramped && (
        <View style={styles.country}>
          <YourLocation countryCode={countryCode} handleModalActive={openLocationModal} size={16} />
        </View>
      )}
      {query ? (
        <RestaurantResults
          chooseRestaurant={chooseRestaurant}
          countryCode={countryCode}
          openAddRestaurantModal={openAddRestaurantModal}
          query={query}
        />
      ) : (
        <RecentAndNearbyRestaurants chooseRestaurant={chooseRestaurant} />
      )}
      <ChangeLocation
        changeCountryCode={(choice) =>
          void dispatch(services.location.changeCountryCode({ countryCode: choice.countryCode, key: 'postReview' }))
        }
        countryCode={countryCode}
        handleModalActive={closeLocationModal}
        screen={screens.createReview}
        visible={changeLocationModalActive}
      />
    </>
  );
}

// Makes the button only as wide as the name of the country.
const styles = StyleSheet.create({ country: { alignItems: 'flex-start' } });
