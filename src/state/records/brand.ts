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
  /** The title of the top-level category; "food" is what the app asks for. */
  category?: string;
  /** Ids, top-level category first. */
  categories?: string[];
  /** Only counted. */
  products?: unknown[];
  productsCount?: number;
  /** Search hits count their reviews here. */
  reviews?: number;
  reviewsCount?: number;
  /** The business that may speak as the brand. */
  business?: string;
}
