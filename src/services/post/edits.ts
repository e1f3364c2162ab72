import { getTagsToSend } from '@/app/utils/annotatedText';
import { isSame } from '@/app/utils/changedFields';
import type { DeliveryOption } from '@/state/records/marketplace';
import type { ReviewRecord } from '@/state/records/review';
import { originalsOf } from '@/state/reviews/drafts';
import type { DraftImage } from '@/state/reviews/media';

import { type EditedFields, editedFieldsOf, type OutgoingPost, ownUploads } from './outgoingPost';
import { ratingKeys } from './rules';
import { withSellersCategories } from './sellersCategories';

type Words = Pick<OutgoingPost, 'text' | 'annotatedText' | 'taggedEntities' | 'linkPreview'>;
type Choices = Pick<OutgoingPost, 'images' | 'rating' | 'sustainabilityLabels' | 'sales'>;
/** What is compared and changed by itself, by its name. */
type Content = Record<string, unknown>;

/** What was tried to change of a post, and how that was before, while it is unknown what has reached the server. */
export interface TriedEdit {
  tries: Content[];
  /** The ids of the photos that came with it. */
  uploads: string[];
  original: EditedFields;
}

const nameOfWay = ({ order }: DeliveryOption) => `delivery ${order}`;

/**
 * All that a member writes and chooses for a post, side by side, so that each is compared and changed by itself. Only a
 * purchase or the seller's menu ends a sale, never an edit.
 */
export function contentOf({
  text = '',
  annotatedText,
  images = [],
  rating = {},
  sustainabilityLabels = [],
  sales = {},
}: Words & Choices): Content {
  const { status, delivery = [], ...details } = sales;
  return {
    ...details,
    ...Object.fromEntries(delivery.map((way) => [nameOfWay(way), way])),
    words: [text.trim(), getTagsToSend(annotatedText)],
    images: images.map(({ _id, tempID }) => _id ?? tempID),
    rating: ratingKeys({ rating }).map((key) => rating[key]),
    sustainabilityLabels,
  };
}

/** An edited post as its form showed it first. */
export const originalOf = (post: OutgoingPost): Words & Choices => ({
  text: post.originalText,
  annotatedText: post.originalAnnotatedText,
  images: post.originalImages,
  ...post.original,
});

/** Whether an edited post is not as its form showed it first. */
export const isEdited = (post: OutgoingPost): boolean => !isSame(contentOf(originalOf(post)), contentOf(post));

/**
 * What was changed in the form of a post. What a failed try may have changed belongs to that from then on, also when it
 * is there again as it was at first.
 */
function changesOf(edited: OutgoingPost, tried?: TriedEdit): Content {
  const before = contentOf(originalOf(edited));
  const isOwn = ([name, value]: [string, unknown]) =>
    !isSame(before[name], value) || tried?.tries.some((changes) => name in changes);
  return Object.fromEntries(Object.entries(contentOf(edited)).filter(isOwn));
}

/** What is sold as it is now, but for these changes. */
function withDetails(now: ReviewRecord, changes: Content, { sales: changed = {} }: Choices): Choices['sales'] {
  const isChanged = (name: string) => name in changes;
  const details = Object.entries(changed).filter(([name]) => isChanged(name));
  const sales = now.sales && { ...now.sales, ...Object.fromEntries(details) };
  if (sales && isChanged('categories')) sales.categories = withSellersCategories(sales.categories, now.user);
  if (sales && changed.delivery?.map(nameOfWay).some(isChanged))
    sales.delivery = changed.delivery.map((way) => {
      const current = now.sales?.delivery?.find(({ order }) => order === way.order);
      return isChanged(nameOfWay(way)) ? way : (current ?? way);
    });
  return sales;
}

/** The post as it is on the server now, but for these changes, which are taken from another version of it. */
function withChanges(now: ReviewRecord, changes: Content, changed: Words & Choices): Words & Choices {
  // With a text comes all that belongs to it. One without mentions gets rid of those that were there.
  const words = 'words' in changes ? changed : { ...now, linkPreview: now.linkPreview ?? {} };
  const { text = '', annotatedText = text, taggedEntities = [], linkPreview } = words;
  const { rating } = 'rating' in changes ? changed : now;
  const { sustainabilityLabels = now.sustainabilityLabels } = changes as Choices;
  const sales = withDetails(now, changes, changed);
  return { text, annotatedText, taggedEntities, linkPreview, rating, sustainabilityLabels, sales };
}

/** Photos without those that are gone by now, and with those that have come since. */
function withNews(images: DraftImage[], known: readonly (string | undefined)[], now: ReviewRecord): DraftImage[] {
  const { images: present = [] } = now;
  return [
    ...images.filter(({ _id }) => !_id || present.some((image) => image._id === _id)),
    ...present.filter(({ _id }) => !known.includes(_id)),
  ];
}

const idsOf = (images: { _id?: string }[] = []) => images.map(({ _id }) => _id);

/** An edit over the post as it is on the server now: what was changed in its form stays, all else is taken over. */
export function rebase<Post extends OutgoingPost>(edited: Post, now: ReviewRecord, tried?: TriedEdit): Post {
  const before = originalOf(edited);
  const changes = changesOf(edited, tried);
  const { images = [], rating, sustainabilityLabels } = now;
  const { originalText, originalAnnotatedText } = edited;
  const own = [...ownUploads(edited).map(({ _id }) => _id), ...(tried?.uploads ?? [])];
  const known = [...idsOf(before.images), ...idsOf(edited.images), ...own];
  return {
    ...edited,
    ...withChanges(now, changes, edited),
    images: 'images' in changes ? withNews(edited.images ?? [], known, now) : images,
    ...originalsOf(now),
    // The field begins anew with another one, and something is being written there.
    ...('words' in changes && { originalText, originalAnnotatedText }),
    original: { rating, sustainabilityLabels },
  };
}

/** What is to be known of an edit before it is sent, should nobody hear what has become of it. */
export const withTry = (edited: OutgoingPost, now: ReviewRecord, tried?: TriedEdit): TriedEdit => ({
  tries: [...(tried?.tries ?? []), changesOf(edited, tried)],
  uploads: [...new Set([...(tried?.uploads ?? []), ...ownUploads(edited).map(({ _id }) => _id)])],
  original: tried?.original ?? editedFieldsOf(now),
});

/** The post as it is on the server now without what an edit has tried, unless that was changed there since. */
export function withoutEdit(now: ReviewRecord, { tries, original }: TriedEdit): ReviewRecord {
  const current = contentOf(now);
  const isTried = ([field]: [string, unknown]) =>
    tries.some((tried) => field in tried && isSame(tried[field], current[field]));
  const changes = Object.fromEntries(Object.entries(contentOf(original)).filter(isTried));
  const { images = [] } = original;
  return {
    ...now,
    ...withChanges(now, changes, original),
    images: withNews(images, idsOf(images), now),
  } as ReviewRecord;
}
