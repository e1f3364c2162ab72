import type { SavedEntityType } from '@/state/records/collection';
import type { LinkPreviewRecord, ReviewRating, SalesDetails, TaggedEntity } from '@/state/records/review';

import type { Row } from '../Table';

/** An uploaded photo or video and what it shows. */
export interface Picture extends Row {
  path: string;
  public_id: string;
  type: string;
  platform: string;
  /** Who uploaded it, and may delete it. */
  user?: string;
  country?: string;
  video?: { path: string; duration: number; width: number; height: number; fileSize: number; format: string };
  review?: string;
  dish?: string;
  product?: string;
  restaurant?: string;
  brand?: string;
}

export interface Review extends Row {
  /** In the first years whole restaurants were reviewed as well. */
  type: 'dish' | 'product' | 'general' | 'sales' | 'restaurant';
  status: 'approved' | 'pending' | 'ineligible' | 'deleted';
  /** Why the moderators deleted it. Missing if its author did. */
  moderationReasons?: string[];
  user: string;
  text: string;
  annotatedText?: string;
  taggedEntities: TaggedEntity[];
  languages: string[];
  images: string[];
  rating?: ReviewRating;
  restaurant?: string;
  dish?: string;
  brand?: string;
  product?: string;
  /** The post that this one reposts. */
  review?: string;
  linkPreview?: LinkPreviewRecord;
  sales?: SalesDetails;
  sustainabilityLabels: string[];
  countryCode: string;
  likes: string[];
  impactAmount?: number;
  isCredited?: boolean;
  createdAt: string;
}

/** A comment under a review or an article. */
export interface Comment extends Row {
  review?: string;
  article?: string;
  user: string;
  /** The business in whose name it was written. */
  restaurant?: string;
  brand?: string;
  text: string;
  annotatedText?: string;
  taggedEntities?: TaggedEntity[];
  responseTo?: string;
  receiver: string;
  likes: string[];
  status: 'active' | 'deleted';
  languages: string[];
  platform: string;
  createdAt: string;
}

export interface CollectionItem {
  _id: string;
  type: SavedEntityType;
  entity: string;
  note: string;
}

export interface Collection extends Row {
  slugId: string;
  name: string;
  description: string;
  tags: string[];
  user: string;
  /** The cover: the picture of the first entity saved to it. */
  image?: string;
  items: CollectionItem[];
  lastManagedAt: string;
}

export interface Article extends Row {
  slug: string;
  title: string;
  image: string;
  categories: string[];
  author: string;
  postDate: string;
  /** Markdown. */
  tempContent: string;
}
