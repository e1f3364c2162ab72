import type { VegType } from '@/state/records/dish';

import type { Row } from '../Table';

export interface Category extends Row {
  title: string;
  /** "cuisine", "brandCategory" (the top of the product tree), "category" or "subcategory". */
  type: string;
  label: Record<string, string>;
  children: string[];
}

export interface Restaurant extends Row {
  slugId: string;
  name: string;
  formatted_address: string;
  neighborhood?: string;
  sublocality_level_1?: string;
  locality: string;
  administrative_area_level_1?: string;
  countryCode: string;
  /** Missing where nobody knows the position. */
  latitude?: number;
  longitude?: number;
  image?: string;
  banner?: string;
  website: string;
  /** Seven days, Sunday first: opening and closing times in pairs; `[null]` is a closed day. */
  hours: (number | null)[][];
  isClosed: boolean;
  business?: string;
  /** One cuisine title for each vote. */
  categories: string[];
  /** Votes for "$" to "$$$$". */
  price: [number, number, number, number];
  friendliness: { not: number; quite: number; very: number };
  /** Members who asked the place for vegan dishes. */
  votes: string[];
}

export interface Dish extends Row {
  slugId: string;
  name: string;
  restaurants: string[];
  vegType: VegType;
  isVerified: boolean;
  isActive: boolean;
  image?: string;
  cuisine: string[];
  allergens: string[];
  ingredients: string[];
  description: string;
}

export interface Brand extends Row {
  slugId: string;
  name: string;
  description: string;
  website: string;
  image?: string;
  banner?: string;
  /** Top-level category first. */
  categories: string[];
  business?: string;
}

export interface Product extends Row {
  slugId: string;
  name: string;
  brand: string;
  /** The path in the category tree, top level first. */
  categories: string[];
  vegType?: VegType;
  isVerified: boolean;
  image?: string;
  /** 1 to 4, shown as "$" to "$$$$". */
  price: number;
  impact?: { carbonDelta: number; carbonBaseline: number };
  /** Where to buy it: web addresses by country code, "*" for everywhere else. */
  purchasability: Record<string, string>;
  isPremium: boolean;
  allergens: string[];
  ingredients: string[];
  description: string;
}

export interface Retailer extends Row {
  name: string;
  website: string;
  isOnline: boolean;
  countryCodes: string[];
  products: string[];
  logo?: string;
}

/** A physical shop of a retailer. */
export interface Outlet extends Row {
  retailer: string;
  name: string;
  address: string;
  latitude: number;
  longitude: number;
}

export interface Hashtag extends Row {
  /** The tag without "#". */
  name: string;
  image?: string;
}

export interface Interest extends Row {
  name: Record<string, string>;
  normalizedName: string;
  image: string;
  order: number;
  hashtags: string[];
  explore: { sectionKey: string; searchTerm: string; priority: number };
}
