/*
 * Checks which picture `extrasOf` chooses for a notification. A row gives the type, the fields
 * that are merged into a minimal notification, and the expected path, where undefined means that
 * there is no picture at all.
 */
import { config } from '@/app/config';
import type { ActivityNotificationRecord } from '@/state/records/activity';

import { extrasOf } from './cardExtras';

/**
 * The second image shows that only the first one counts: without a path for the first, the result
 * must be the placeholder image, not 'second'.
 */
const pictured = (path?: string) => ({ _id: path, type: 'dish', images: [{ path }, { path: 'second' }] });

// The same repost gives 'reposted' for `newReviewTag` but nothing for `likeReviewCommentSuccess`,
// which first requires the repost to have images itself.
test.each<[ActivityNotificationRecord['type'], about: object, picture: string | undefined]>([
  ['newReviewTag', { review: pictured('own') }, 'own'],
  ['newReviewTag', { review: { type: 'general', images: [], review: pictured('reposted') } }, 'reposted'],
  ['newReviewTag', { review: pictured() }, config.placeholderImage],
  ['newReviewTag', { review: null }, undefined],
  ['likeReviewCommentSuccess', { review: { type: 'general', images: [], review: pictured('reposted') } }, undefined],
  ['redeemFailure', { review: { type: 'dish', images: [] } }, config.placeholderImage],
  ['likeCollectionSuccess', { collectionID: { name: 'Brunch' } }, config.placeholderImage],
  ['likeArticleSuccess', { article: null }, config.placeholderImage],
  ['likePhotoSuccess', { image: { path: 'photo' } }, 'photo'],
  ['repostReviewSuccess', { review: pictured('own') }, undefined],
])('the notification %s with %j shows the picture %s', (type, about, picture) => {
  const notification = { _id: '1', createdAt: '2024-05-01T10:00:00.000Z', type, ...about };
  expect(extrasOf(notification as ActivityNotificationRecord).thumbnail?.path).toBe(picture);
});
