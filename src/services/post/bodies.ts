import { config } from '@/app/config';
import { ReviewType } from '@/app/constants/reviewType';
import { getTagsToSend } from '@/app/utils/annotatedText';
import { device } from '@/platform/device';
import type { RootState } from '@/state/types';

import { isReview, type OutgoingPost } from './outgoingPost';
import { subjectOf } from './subject';

/** Sent with every change of a post. */
export const appDetails = { appVersion: config.app.version, platform: device.os };

/** The phone's own position, else that of its IP address. */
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

export function newPostBody(state: RootState, post: OutgoingPost) {
  const { type, text, annotatedText, rating, images, sustainabilityLabels, country, sales, linkPreview, review } = post;
  return {
    ...appDetails,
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
    annotatedText,
    // Markup may have been typed by hand: only real mentions count.
    taggedEntities: annotatedText === undefined ? undefined : getTagsToSend(annotatedText),
  };
}

export type NewPostBody = ReturnType<typeof newPostBody>;

/** The whole content of an edited post. Emptied fields are sent as empty, not left out. */
export function editedContent(post: OutgoingPost) {
  const { type, rating, sustainabilityLabels = [], sales, linkPreview = {} } = post;
  const text = post.text?.trim() ?? '';
  const annotatedText = text && post.annotatedText;
  return {
    ...(type === ReviewType.Sales && { sales }),
    rating,
    text,
    ...(type !== ReviewType.General && { sustainabilityLabels }),
    ...(!isReview(post) && { linkPreview }),
    // Sent even if nobody is mentioned, to replace older mentions.
    annotatedText: annotatedText || text,
    taggedEntities: getTagsToSend(annotatedText),
  };
}

/** Links a photo to its post, and to what the post is about. */
export function imageBody(post: OutgoingPost) {
  const { _id: review, type, restaurant, country } = post;
  if (type === ReviewType.Sales) return { review };
  if (type === ReviewType.General) return { review, brand: '', product: '', country };
  if (type === ReviewType.Dish) return { review, ...subjectIds(post), restaurants: [restaurant?._id] };
  return { review, ...subjectIds(post), country };
}
