import type { DayHours } from '@/app/utils/format';

import type { PictureRecord } from './image';
import type { Reference } from './reference';

/** Votes for "$" to "$$$$". */
export interface PriceTally {
  1: number;
  2: number;
  3: number;
  4: number;
  count: number;
  /** The levels of all votes, added up. */
  total: number;
  average?: number;
}

/** How friendly to vegans the members find a place. */
export interface FriendlinessTally {
  not: number;
  quite: number;
  very: number;
  total?: number;
  average?: number;
}

/** The stars of all reviews of one dish, added up. */
export interface DishRatingRow {
  totalTaste?: number;
  totalPresentation?: number;
  totalValue?: number;
  totalNutrition?: number;
  totalOriginality?: number;
  reviews?: number;
}

interface BusinessRecord {
  _id?: string;
  /** All its outlets. */
  restaurants?: RestaurantRecord[];
}

export interface RestaurantRecord {
  _id: string;
  /** Eight digits, for shared links. */
  slugId?: string;
  name: string;
  normalizedName?: string;

  formatted_address?: string;
  neighborhood?: string;
  sublocality_level_1?: string;
  locality?: string;
  administrative_area_level_1?: string;
  /** The country's name, as the maps service writes it. */
  country?: string;
  latitude?: number;
  longitude?: number;
  /** The areas in which the restaurant lies, for links. */
  hexLocation?: Partial<Record<'city' | 'admin3' | 'admin2' | 'admin1' | 'country', string | null>>;

  image?: PictureRecord;
  banner?: PictureRecord;
  website?: string;
  /** Seven days, Sunday first. */
  hours?: DayHours[];
  isClosed?: boolean;
  business?: Reference<BusinessRecord>;

  /** A cuisine title for each vote, so titles repeat. */
  categories?: string[];
  price?: PriceTally;
  friendliness?: FriendlinessTally;
  /** Ids of the members who asked the place for vegan dishes. */
  votes?: string[];
  dishes?: DishRatingRow[];
  dishReviews?: number;
}
