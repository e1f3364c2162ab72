import { getTagsToSend } from '@/app/utils/annotatedText';
import { isSame } from '@/app/utils/changedFields';
import { getValidLinks } from '@/app/utils/links';
import type { DeliveryOption } from '@/state/records/marketplace';
import type { ReviewRecord } from '@/state/records/review';
import { originalsOf } from '@/state/reviews/drafts';
import type { DraftImage } from '@/state/reviews/media';

import { type OutgoingPost, type PostedPost, uploadsOf } from './outgoingPost';
import { ratingKeys } from './rules';
import { chosenCategories, withSellersCategories } from './sellersCategories';

/*
 * A post may change on another phone, or be sold, while its member edits it here. So an edit does not replace the whole
 * post: it is split into parts, and only those that were changed in the form are put on top of the post as the server
 * has it now (`rebase`).
 */

type Words = Pick<OutgoingPost, 'text' | 'annotatedText'>;
type Choices = Pick<OutgoingPost, 'images' | 'rating' | 'sustainabilityLabels' | 'sales'>;
/** The parts of a post by name. Each is compared and merged separately. */
export type Content = Record<string, unknown>;

const deliveryKeyOf = ({ order }: DeliveryOption) => `delivery ${order}`;

/**
 * Everything that a member writes and chooses for a post, as separate parts. The status of a sale is left out: only a
 * purchase or the seller's menu changes it.
 */
export function contentOf({
  text = '',
  annotatedText,
  images = [],
  rating = {},
  sustainabilityLabels = [],
  sales = {},
}: Words & Choices): Content {
  const { status, delivery = [], categories, title, ...details } = sales;
  return {
    ...details,
    ...(title !== undefined && { title: title.trim() }),
    ...(categories && { categories: chosenCategories(categories) }),
    ...Object.fromEntries(delivery.map((option) => [deliveryKeyOf(option), option])),
    words: [text.trim(), getTagsToSend(annotatedText)],
    images: images.map(({ _id, tempID }) => _id ?? tempID),
    rating: ratingKeys({ rating }).map((key) => rating[key]),
    sustainabilityLabels,
  };
}

/** An edited post as it was when its form opened. */
export const originalOf = (post: OutgoingPost): Words & Choices => ({
  text: post.originalText,
  annotatedText: post.originalAnnotatedText,
  images: post.originalImages,
  ...post.original,
});

/** Turns a new post that is published into an edit of it: the server lacks its photos, and perhaps its latest text. */
export function editOf(post: PostedPost, sent: Words & Choices): PostedPost {
  const { text, annotatedText, sustainabilityLabels, sales = {}, rating } = sent;
  const original = { text, sustainabilityLabels, sales, rating };
  return { ...post, key: undefined, ...originalsOf({ text, annotatedText }), original };
}

/** What was changed in the form of a post. */
export function changesOf(edited: OutgoingPost): Content {
  const before = contentOf(originalOf(edited));
  const isChanged = ([name, value]: [string, unknown]) =>
    !isSame(before[name], value) || edited.touched?.includes(name);
  return Object.fromEntries(Object.entries(contentOf(edited)).filter(isChanged));
}

/** The photos are sent later. */
export function changesWithoutPhotos(edited: OutgoingPost): Content {
  const { images, ...others } = changesOf(edited);
  return others;
}

export const isEdited = (post: OutgoingPost): boolean => Object.keys(changesOf(post)).length > 0;

/** The details of a listing as the server has them now, with these changes. */
function withDetails(now: ReviewRecord, changes: Content, { sales: changed = {} }: Choices): Choices['sales'] {
  const isChanged = (name: string) => name in changes;
  const details = Object.entries(changed).filter(([name]) => isChanged(name));
  const sales = now.sales && { ...now.sales, ...Object.fromEntries(details) };
  if (sales && isChanged('categories')) sales.categories = withSellersCategories(sales.categories, now.user);
  if (sales && changed.delivery?.map(deliveryKeyOf).some(isChanged))
    // Each delivery option is merged separately.
    sales.delivery = changed.delivery.map((option) => {
      const current = now.sales?.delivery?.find(({ order }) => order === option.order);
      return isChanged(deliveryKeyOf(option)) ? option : (current ?? option);
    });
  return sales;
}

/**
 * The photos of an edit, without those that were deleted on another phone, and with those that were added there.
 * `known` has the ids of all photos that this phone has seen or uploaded.
 */
export function mergePhotos(
  images: DraftImage[],
  known: readonly (string | undefined)[],
  { images: present = [] }: Pick<ReviewRecord, 'images'>,
): DraftImage[] {
  return [
    ...images.filter(({ _id }) => !_id || !known.includes(_id) || present.some((image) => image._id === _id)),
    ...present.filter(({ _id }) => !known.includes(_id)),
  ];
}

/** Applies an edit to the post as the server has it now: only what was changed in the form replaces the server's. */
export function rebase(edited: OutgoingPost, now: ReviewRecord): OutgoingPost {
  const changes = changesOf(edited);
  const { images = [], rating, sustainabilityLabels } = now;
  const { originalImages = [] } = edited;
  const known = [...originalImages, ...(edited.images ?? []), ...uploadsOf(edited)].map(({ _id }) => _id);
  // Mentions and link preview come from the same side as the text. If the link is the same, the server's preview stays.
  const words = 'words' in changes ? edited : now;
  const hasSameLink = getValidLinks(words.text)[0] === getValidLinks(now.text)[0];
  return {
    ...edited,
    text: words.text,
    annotatedText: words.annotatedText,
    linkPreview: hasSameLink ? now.linkPreview : edited.linkPreview,
    rating: 'rating' in changes ? edited.rating : rating,
    sustainabilityLabels: 'sustainabilityLabels' in changes ? edited.sustainabilityLabels : sustainabilityLabels,
    sales: withDetails(now, changes, edited),
    images: 'images' in changes ? mergePhotos(edited.images ?? [], known, now) : images,
  };
}
