import { getTagsToSend } from '@/app/utils/annotatedText';
import { isSame } from '@/app/utils/changedFields';
import { getValidLinks } from '@/app/utils/links';
import type { DeliveryOption } from '@/state/records/marketplace';
import type { ReviewRecord } from '@/state/records/review';
import { originalFieldsOf } from '@/state/reviews/drafts';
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
export const beforeEdit = (post: OutgoingPost): Words & Choices => ({
  text: post.originalText,
  annotatedText: post.originalAnnotatedText,
  images: post.originalImages,
  ...post.original,
});

/** Turns a new post that is published into an edit of it: the server lacks its photos, and perhaps its latest text. */
export function asEdit(post: PostedPost, sent: Words & Choices): PostedPost {
  const { text, annotatedText, sustainabilityLabels, sales = {}, rating } = sent;
  const original = { text, sustainabilityLabels, sales, rating };
  return { ...post, key: undefined, ...originalFieldsOf({ text, annotatedText }), original };
}

/**
 * The parts of a post that were changed in its form. Those that an earlier save has sent in vain (`touched`) also
 * count, even if they were changed back since: the server may still carry out that save.
 */
export function changesOf(edited: OutgoingPost): Content {
  const before = contentOf(beforeEdit(edited));
  const isChanged = ([name, value]: [string, unknown]) =>
    !isSame(before[name], value) || edited.touched?.includes(name);
  return Object.fromEntries(Object.entries(contentOf(edited)).filter(isChanged));
}

/** What an edit sends first. The photos follow later. */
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
 * Merges the photos of an edit with those that the server has now, which another phone may have changed. `knownIds` are
 * the ids of all photos that this phone has seen or uploaded.
 */
export function mergePhotos(
  images: DraftImage[],
  knownIds: readonly (string | undefined)[],
  { images: onServer = [] }: Pick<ReviewRecord, 'images'>,
): DraftImage[] {
  const wasDeletedElsewhere = ({ _id }: DraftImage) =>
    Boolean(_id) && knownIds.includes(_id) && !onServer.some((image) => image._id === _id);
  const addedElsewhere = onServer.filter(({ _id }) => !knownIds.includes(_id));
  return [...images.filter((image) => !wasDeletedElsewhere(image)), ...addedElsewhere];
}

/** Applies an edit to the post as the server has it now: only what was changed in the form replaces the server's. */
export function rebase(edited: OutgoingPost, now: ReviewRecord): OutgoingPost {
  const changes = changesOf(edited);
  const { images = [], rating, sustainabilityLabels } = now;
  const { originalImages = [] } = edited;
  const knownIds = [...originalImages, ...(edited.images ?? []), ...uploadsOf(edited)].map(({ _id }) => _id);
  // The text and its mentions both come from the edit, or both from the server. The server's link preview stays unless
  // the link has changed.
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
    images: 'images' in changes ? mergePhotos(edited.images ?? [], knownIds, now) : images,
  };
}
