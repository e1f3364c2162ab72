import type { BrandRecord } from './brand';
import type { CategoryRecord } from './category';
import type { Ratings, VegType } from './dish';
import type { PictureReference } from './image';
import type { Reference } from './reference';

/** The carbon that the product saves, and the footprint of a conventional one, in the same unit. */
export interface CarbonImpact {
  carbonDelta?: number;
  carbonBaseline?: number;
}

export interface ProductRecord {
  _id: string;
  /** Eight digits, for shared links. */
  slugId?: string;
  name: string;
  normalizedName?: string;
  brand?: BrandRecord;
  /** The brand, in search hits. */
  brandId?: string;
  brandName?: string;

  /** Ids of the category path, top level first. */
  categories?: string[];
  /** Older records carry the categories themselves, or only their titles. */
  categoryID?: Reference<CategoryRecord>;
  subcategoryID?: Reference<CategoryRecord>;
  category?: string;
  subcategory?: string;
  /** By language code. */
  subcategoryLabel?: Partial<Record<string, string>>;

  vegType?: VegType | '';
  isVerified?: boolean;
  image?: PictureReference;
  rating?: number;
  ratings?: Ratings;
  /** How many reviews there are, under either name. */
  reviews?: number;
  reviewsCount?: number;
  /** From 1 to 4, shown as "$" to "$$$$". */
  price?: { average?: number };
  impact?: CarbonImpact;
  /** Addresses of shops by country code, "*" for everywhere else. */
  purchasability?: Partial<Record<string, string>>;
  /** Whether its page offers a way to buy it. */
  isPremium?: boolean;
  allergens?: string[];
  ingredients?: string[];
  description?: string;
}
