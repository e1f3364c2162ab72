/*
 * Puts the banner, or else the map, above the restaurant's details and owns the modal with the
 * week's hours. RestaurantInfo only asks for it through expandHours.
 */
import { useState } from 'react';

import type { RestaurantRecord } from '@/state/records/restaurant';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { OpeningHoursModal } from './OpeningHoursModal';
import { RestaurantBanner } from './RestaurantBanner';
import { RestaurantInfo } from './RestaurantInfo';
import { RestaurantMap } from './RestaurantMap';

/** All that a restaurant's page shows above its dishes. */
export function RestaurantHead({ restaurant }: { restaurant: RestaurantRecord }) {
  // Kept here because the button that opens the modal and the modal itself are in sibling
  // components.
  const [areHoursOpen, setAreHoursOpen] = useState(false);
  const { _id, banner, hours } = restaurant;

  // Only opening is reported to analytics; closing just resets the state.
  const expandHours = () => {
    setAreHoursOpen(true);
    void sendEvent({ event: EVENT_NAMES.restaurant.tapOpeningHours, data: { restaurant_id: _id } });
  };

  return (
    <>
      {banner ? <RestaurantBanner banner={banner} /> : <RestaurantMap restaurant={restaurant} />}
      <RestaurantInfo expandHours={expandHours} restaurant={restaurant} />
      {hours && hours.length > 0 && (
        <OpeningHoursModal closeModal={() => setAreHoursOpen(false)} hours={hours} visible={areHoursOpen} />
      )}
    </>
  );
}
