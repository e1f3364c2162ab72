import type { PictureRecord, PictureReference } from './image';

export interface BrandRecord {
  _id: string;
  /** Eight digits, for shared links. */
  slugId?: string;
  name: string;
  normalizedName?: string;
  description?: string;
  website?: string;
  /** The logo. */
  image?: (PictureRecord & { business?: string }) | PictureReference;
  banner?: PictureRecord;
  /** The title of the top-level category. The app only checks whether it is "food". */
  category?: string;
  /** Ids, top-level category first. */
  categories?: string[];
  /** The app only counts them. */
  products?: unknown[];
  productsCount?: number;
  /** The number of reviews, in search hits. */
  reviews?: number;
  reviewsCount?: number;
  /** The business that may speak as the brand. */
  business?: string;
}
