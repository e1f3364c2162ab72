import { getTagsToSend } from '@/app/utils/annotatedText';
import { changedFields, isSame } from '@/app/utils/changedFields';
import type { DeliveryOption } from '@/state/records/marketplace';
import type { ReviewRecord } from '@/state/records/review';
import { originalsOf } from '@/state/reviews/drafts';
import type { DraftImage } from '@/state/reviews/media';

import { type EditedFields, type OutgoingPost, ownUploads } from './outgoingPost';
import { ratingKeys } from './rules';
import { withSellersCategories } from './sellersCategories';

type Words = Pick<OutgoingPost, 'text' | 'annotatedText' | 'taggedEntities' | 'linkPreview'>;
type Choices = Pick<OutgoingPost, 'images' | 'rating' | 'sustainabilityLabels' | 'sales'>;
type Changes = Record<string, unknown>;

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
}: Words & Choices): Changes {
  const { status, ...details } = sales;
  return {
    ...details,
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

/** The ways of delivery as they are now, with those that differ between two other versions. */
const withWays = (now: DeliveryOption[] = [], before: DeliveryOption[] = [], changed: DeliveryOption[] = []) =>
  changed.map((way) => {
    const isSameWay = ({ order }: DeliveryOption) => order === way.order;
    return isSame(before.find(isSameWay), way) ? (now.find(isSameWay) ?? way) : way;
  });

/** The post as it is on the server now, with changes that were made between two other versions of it. */
function withChanges(
  now: ReviewRecord,
  changes: Changes,
  before: Words & Choices,
  changed: Words & Choices,
): Words & Choices {
  const { words: newWords, images, rating: newStars, ...others } = changes;
  const { sustainabilityLabels = now.sustainabilityLabels, ...details } = others as Choices;
  // With a text comes all that belongs to it. One without mentions gets rid of those that were there.
  const words = newWords === undefined ? { ...now, linkPreview: now.linkPreview ?? {} } : changed;
  const { text = '', annotatedText = text, taggedEntities = [], linkPreview } = words;
  const { rating } = newStars ? changed : now;
  const sales = now.sales && { ...now.sales, ...details };
  if (sales && 'delivery' in details)
    sales.delivery = withWays(now.sales?.delivery, before.sales?.delivery, changed.sales?.delivery);
  if (sales && 'categories' in details) sales.categories = withSellersCategories(sales.categories, now.user);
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
export function rebase<Post extends OutgoingPost>(edited: Post, now: ReviewRecord): Post {
  const before = originalOf(edited);
  const changes = changedFields(contentOf(before), contentOf(edited));
  const { images = [], rating, sustainabilityLabels } = now;
  const { originalText, originalAnnotatedText } = edited;
  const known = idsOf([...(before.images ?? []), ...(edited.images ?? []), ...ownUploads(edited)]);
  return {
    ...edited,
    ...withChanges(now, changes, before, edited),
    images: changes.images ? withNews(edited.images ?? [], known, now) : images,
    ...originalsOf(now),
    // The field begins anew with another one, and something is being written there.
    ...(changes.words !== undefined && { originalText, originalAnnotatedText }),
    original: { rating, sustainabilityLabels },
  };
}

/** The post as it is on the server now without what an edit has tried, unless that was changed there since. */
export function withoutEdit(now: ReviewRecord, tried: Words & Choices, original: EditedFields): ReviewRecord {
  const before = { ...original, ...tried };
  const [current, failed] = [contentOf(now), contentOf(before)];
  const former = Object.entries(changedFields(failed, contentOf(original)));
  const changes = Object.fromEntries(former.filter(([field]) => isSame(current[field], failed[field])));
  const { images = [] } = original;
  return {
    ...now,
    ...withChanges(now, changes, before, original),
    images: withNews(images, idsOf(images), now),
  } as ReviewRecord;
}
