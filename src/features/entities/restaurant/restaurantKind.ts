/*
 * Describes restaurants to the frame that all kinds of entities share: how a record is selected,
 * fetched and followed, and which texts and tracking data go with it. The event functions only
 * build objects, and sending them is left to the caller.
 */
import { sharingMeta } from '@/components/sharing/sharingMeta';
import { services } from '@/services/services';
import type { RestaurantRecord } from '@/state/records/restaurant';
import { selectRestaurant } from '@/state/restaurants/selectors';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { engagementActions } from '@/tracking/vocabulary';

import type { EntityKind } from '../frame/entityKind';

export const restaurantKind: EntityKind<RestaurantRecord> = {
  type: 'restaurant',
  select: selectRestaurant,
  fetch: (id) => services.restaurants.fetchOne(id),
  texts: { fetching: 'restaurant.fetching', notFound: 'restaurant.notFound' },
  sharing: sharingMeta.restaurant,
  follow: {
    list: 'followedRestaurants',
    toggle: (restaurantID, { viewerID, isFollowing }) =>
      services.restaurants.follow({ restaurantID, viewerID, isFollowing }),
    engagement: engagementActions.followRestaurant,
    // `isFollowed` is the state that the press leads to: true gives the follow event, false the
    // unfollow event.
    event: (restaurantId, isFollowed) => ({
      event: isFollowed
        ? 'restaurant_action_restaurant-follow-button-pressed'
        : 'restaurant_action_restaurant-unfollow-button-pressed',
      data: { restaurantId },
    }),
  },
  engagement: { save: engagementActions.saveToCollection, report: engagementActions.reportRestaurant },
  reportType: 'editRestaurant',
  events: {
    // This event spells its key `restaurant_id`, while the others use `restaurantId`. The spelling
    // is part of the data sent, so the two are not interchangeable.
    view: (restaurant_id) => ({ event: EVENT_NAMES.restaurant.viewRestaurant, data: { restaurant_id } }),
    save: (restaurantId, isRestaurantInCollection) => ({
      event: 'restaurant_action_restaurant-bookmark-button-pressed',
      data: { isRestaurantInCollection, restaurantId },
    }),
    share: (restaurantId) => ({
      event: 'restaurant_action_restaurant-share-button-pressed',
      data: { restaurantId },
    }),
  },
};
