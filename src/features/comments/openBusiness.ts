import { screenName } from '@/features/reviews/public/cardContext';
import { NavigationService } from '@/navigation/NavigationService';
import type { BrandRecord } from '@/state/records/brand';
import type { RestaurantRecord } from '@/state/records/restaurant';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

/** The business that has written a comment: at most one of these. */
export interface Business {
  restaurant?: Pick<RestaurantRecord, '_id' | 'name'>;
  brand?: Pick<BrandRecord, '_id' | 'name'>;
}

/** Opens the page of the business that has written a comment. */
export function openBusiness({ restaurant, brand }: Business, screen: string, data: object = {}): void {
  if (restaurant) {
    NavigationService.push('Restaurant', { restaurant, previousScreen: screen });
    void sendEvent({
      event: EVENT_NAMES.restaurant.tapRestaurant,
      data: { screen_name: screenName(screen), restaurant_id: restaurant._id, ...data },
    });
  } else if (brand) {
    NavigationService.push('Brand', { brand, previousScreen: screen });
    void sendEvent({
      event: EVENT_NAMES.brand.tapBrand,
      data: { screen: screenName(screen), brand_id: brand._id, ...data },
    });
  }
}
