import { config } from '@/app/config';
import { ReviewType } from '@/app/constants/reviewType';
import { getTagsToSend } from '@/app/utils/annotatedText';
import { changedFields, isSame } from '@/app/utils/changedFields';
import { getValidLinks } from '@/app/utils/links';
import { device } from '@/platform/device';
import type { RootState } from '@/state/types';

import { contentOf } from './edits';
import { type EditedFields, isReview, type OutgoingPost } from './outgoingPost';
import { subjectOf } from './subject';

const client = { appVersion: config.app.version, platform: device.os };

/** The phone's own reading, else what its network address tells. */
function positionOf({ location }: RootState) {
  const { latitude, longitude, latitudeIP, longitudeIP } = location.position;
  if (latitude && longitude) return { latitude, longitude };
  return latitudeIP && longitudeIP ? { latitude: latitudeIP, longitude: longitudeIP } : {};
}

/** What a review is about, by id. */
function subjectIds(post: OutgoingPost) {
  const { restaurant, dish, brand, product } = subjectOf(post);
  return { restaurant: restaurant?._id, dish: dish?._id, brand: brand?._id, product: product?._id };
}

/** Whoever writes could have typed marks of any kind by hand: only real mentions are told. */
const mentionsOf = ({ annotatedText }: OutgoingPost) => ({
  annotatedText,
  taggedEntities: annotatedText === undefined ? undefined : getTagsToSend(annotatedText),
});

export function newPostBody(state: RootState, post: OutgoingPost) {
  const { type, text, rating, images, sustainabilityLabels, country, sales, linkPreview, review } = post;
  return {
    ...client,
    type,
    ...(text && { text: text.trim() }),
    hasImages: Boolean(images?.length),
    rating,
    ...positionOf(state),
    ...(type !== ReviewType.General && { sustainabilityLabels }),
    ...subjectIds(post),
    country,
    ...(type === ReviewType.Sales && { sales: { ...sales, title: sales?.title?.trim() ?? '' } }),
    ...(!isReview(post) && { linkPreview: linkPreview?.url ? linkPreview : undefined, review: review?._id }),
    ...mentionsOf(post),
  };
}

export type NewPostBody = ReturnType<typeof newPostBody>;

/** A text without mentions takes the former ones away; what was not touched stays as it is. Listings get no new ones. */
function editedMentions(post: OutgoingPost, before: EditedFields): Partial<ReturnType<typeof mentionsOf>> {
  if (post.type === ReviewType.Sales && !before.annotatedText) return {};
  if (!post.text?.trim()) return { annotatedText: '', taggedEntities: [] };
  return post.annotatedText === undefined ? {} : mentionsOf(post);
}

function editedWords(post: OutgoingPost, before: EditedFields) {
  const { text = '', linkPreview } = post;
  const isNewLink = getValidLinks(text)[0] !== getValidLinks(before.text)[0];
  return {
    text: text.trim(),
    ...(!isReview(post) && isNewLink && { linkPreview: linkPreview ?? {} }),
    ...editedMentions(post, before),
  };
}

/** Only what differs from how the post was `before`: other phones change it, too, and somebody may buy it at this moment. */
export function editBody(post: OutgoingPost, before: EditedFields) {
  const { type, rating, sustainabilityLabels, sales } = post;
  const areSameWords = isSame(contentOf(post).words, contentOf(before).words);
  return {
    ...client,
    type,
    ...changedFields(before as OutgoingPost, { rating, sustainabilityLabels, sales }),
    ...(!areSameWords && editedWords(post, before)),
  };
}

export type EditBody = ReturnType<typeof editBody>;

/** What a photo is told of the post that it belongs to. */
export function imageBody(post: OutgoingPost) {
  const { _id: review, type, restaurant, country } = post;
  if (type === ReviewType.Sales) return { review };
  if (type === ReviewType.General) return { review, brand: '', product: '', country };
  if (type === ReviewType.Dish) return { review, ...subjectIds(post), restaurants: [restaurant?._id] };
  return { review, ...subjectIds(post), country };
}
