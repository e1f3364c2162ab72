import type { PictureReference } from './image';
import type { Reference } from './reference';
import type { RestaurantRecord } from './restaurant';

export type VegType = 'vegan' | 'vegetarian';

/** Average stars. */
export interface Ratings {
  average?: number;
}

export interface DishRecord {
  _id: string;
  /** Eight digits, for shared links. */
  slugId?: string;
  name: string;
  normalizedName?: string;
  restaurants?: Reference<RestaurantRecord>[];
  restaurantNames?: string[];
  /** Set by the app: the restaurant, of several, that is being looked at. */
  restaurant?: RestaurantRecord;
  /** Where a search found it; the distance is in metres. */
  geo?: { location?: unknown; distance?: number };

  vegType?: VegType | '';
  isVerified?: boolean;
  /** False when it is no longer served. */
  isActive?: boolean;
  image?: PictureReference;
  /** If it is set, it is used in place of the average in `ratings`. */
  rating?: number;
  ratings?: Ratings;
  /** How many reviews there are, under either name. */
  reviews?: number;
  reviewsCount?: number;
  price?: number | { average?: number };

  /** Cuisine titles. */
  tags?: string[];
  cuisine?: string[];
  categories?: string[];
  allergens?: string[];
  ingredients?: string[];
  description?: string;
  /** Names of the countries where it is served. */
  countries?: string[];
  latitude?: number;
  longitude?: number;
}
