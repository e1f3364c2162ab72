/*
 * Decides where a press on a part of an activity card leads and what analytics hears of it.
 * Functions in `targets` turn a notification into a screen, its params and an event, or into
 * nothing when the record is missing. `usePressHandlers` ties them to one notification and the
 * navigation. The target is worked out when the handler is asked for, so a card can tell
 * beforehand whether a part can be pressed; the event and the navigation wait for the press.
 */
import { StackActions } from '@react-navigation/native';

import type { ScreenName, ScreenParams } from '@/navigation/screenParams';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import type { ActivityNotificationRecord } from '@/state/records/activity';
import { referencedId, referencedRecord } from '@/state/records/reference';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

interface Target {
  screen: ScreenName;
  /**
   * Wide, because the params differ by screen. `target` checks them against `ScreenParams` before
   * that type is lost.
   */
  params: object;
  event: string;
  data: Record<string, unknown>;
}

/**
 * Null is allowed beside undefined, because `record && target(...)` passes on whichever empty
 * value the field held.
 */
type FindTarget = (notification: ActivityNotificationRecord) => Target | null | undefined;

/**
 * `Name` ties the params to the screen, so a wrong pair does not compile. `previousScreen` comes
 * last and wins over one in `params`.
 */
const target = <Name extends ScreenName>(
  screen: Name,
  params: ScreenParams[Name] & object,
  event: string,
  data: Target['data'],
): Target => ({ screen, params: { ...params, previousScreen: screens.activity }, event, data });

/** Where the parts of a card lead. There is no target when the record was deleted. */
const targets = {
  article: ({ article }) =>
    article &&
    target('Article', { article }, EVENT_NAMES.article.tapArticle, {
      article_id: article._id,
      article_slug: article.slug,
      article_category: article.categories?.[0],
    }),
  brand: ({ brand }) =>
    brand && target('Brand', { brand }, EVENT_NAMES.brand.tapBrand, { brand_id: brand._id, brand_name: brand.name }),
  collection: ({ collectionID: collection }) =>
    collection &&
    target('Collection', { collection }, EVENT_NAMES.collection.tapCollection, { collection_id: collection._id }),
  restaurant: ({ restaurant }) =>
    restaurant &&
    target('Restaurant', { restaurant }, EVENT_NAMES.restaurant.tapRestaurant, { restaurant_id: restaurant._id }),
  review({ review }) {
    if (!review) return undefined;
    const { _id, type } = review;
    // Both cases open the same screen with the same params; they differ in the event and in the
    // name of the id.
    return type === 'general'
      ? target('Review', { review: { _id, type } }, EVENT_NAMES.generalPost.tapPost, { post_id: _id })
      : target('Review', { review: { _id, type } }, EVENT_NAMES.review.tapReview, { review_id: _id });
  },
  /** The page reads the whole review by its id: the notification has only a part of it. */
  reviewReward: ({ review }) =>
    review &&
    target('ReviewReward', { review: { _id: review._id } }, EVENT_NAMES.review.tapReviewReward, {
      review_id: review._id,
      impact_amount: review.impactAmount,
    }),
  user: ({ sender }) =>
    sender &&
    target('Profile', { username: sender.username, userId: sender._id }, EVENT_NAMES.user.tapUser, {
      user_id: sender._id,
      username: sender.username,
    }),
  /** The review that holds the photo. */
  photo: ({ image }) => {
    const review_id = referencedId(image?.review);
    // The photo may refer to its review by id or hold the record. With a bare id the screen gets
    // an object with just `_id`. If there is no id either, that object is dropped by the test
    // below.
    const review = referencedRecord(image?.review) ?? { _id: review_id };
    return review_id
      ? target('Review', { review }, EVENT_NAMES.media.tapMedia, { review_id, image_id: image?._id })
      : undefined;
  },
} satisfies Record<string, FindTarget>;

/**
 * `satisfies` checks the entries but keeps their exact keys, so this union grows with the table. A
 * `Record<string, ...>` annotation would widen it to string.
 */
export type TargetName = keyof typeof targets;

/** Returns a function that gives the `onPress` for a target, or undefined where there is no such target. */
export function usePressHandlers(notification: ActivityNotificationRecord) {
  const navigation = useAppNavigation();

  return (name: TargetName): (() => void) | undefined => {
    const found = (targets[name] as FindTarget)(notification);
    if (!found) return undefined;
    const { screen, params, event, data } = found;
    // Spreading `false` adds nothing, so a photo's event goes out without `activity_type`.
    const origin = { screen_name: screens.activity, ...(name !== 'photo' && { activity_type: notification.type }) };
    return () => {
      void sendEvent({ event, data: { ...origin, ...data } });
      // A push adds a new screen even if one of the same name is already open.
      navigation.dispatch(StackActions.push(screen, params));
    };
  };
}
