/*
 * Turns an action about a brand, restaurant, article or collection into a patch for one list in
 * the viewer's record. The action's type selects a row in `changes`, which names the list and the
 * function to apply, and `idIn` supplies the id. `all` first asks `isIdListAction` and then merges
 * the patch.
 */
import { withId as add, withoutId as remove } from '../records/idSet';
import type { ViewerRecord } from '../records/user';
import type { IdListAction } from './actions';

/**
 * Picks the fields that can hold a list of strings, so a misspelt or unsuitable list name in the
 * table does not compile. The `-?` keeps undefined out of the resulting union.
 */
type IdListName = {
  [Field in keyof ViewerRecord]-?: string[] extends ViewerRecord[Field] ? Field : never;
}[keyof ViewerRecord];

/** Which of the viewer's lists an action changes, and how. */
const changes: Record<IdListAction['type'], [list: IdListName, change: typeof add]> = {
  FOLLOWING_BRAND: ['followedBrands', add],
  UNFOLLOWING_BRAND: ['followedBrands', remove],
  FOLLOWING_RESTAURANT: ['followedRestaurants', add],
  UNFOLLOWING_RESTAURANT: ['followedRestaurants', remove],
  FOLLOW_COLLECTIONS: ['followedCollections', add],
  UNFOLLOW_COLLECTIONS: ['followedCollections', remove],
  LIKE_COLLECTIONS: ['likedCollections', add],
  UNLIKE_COLLECTIONS: ['likedCollections', remove],
  LIKING_ARTICLE: ['likedArticles', add],
  UNLIKING_ARTICLE: ['likedArticles', remove],
  SAVING_ARTICLE: ['savedArticles', add],
  UNSAVING_ARTICLE: ['savedArticles', remove],
  POKING_RESTAURANT: ['voted', add],
  UNPOKING_RESTAURANT: ['voted', remove],
  RESTAURANT_INFO_PROVIDED: ['infoProvided', add],
  BRAND_INFO_PROVIDED: ['infoProvided', add],
};

/**
 * Only own keys count, so a type such as "toString" is not taken for a row.
 */
export const isIdListAction = (action: { type: string }): action is IdListAction => Object.hasOwn(changes, action.type);

function idIn(action: IdListAction): string {
  // Each action has exactly one of these fields, so the last branch can only be a collection.
  if ('brandID' in action) return action.brandID;
  if ('restaurantID' in action) return action.restaurantID;
  return 'articleID' in action ? action.articleID : action.collectionID;
}

/** Undefined if the record lacks the list, because it was never read whole. */
export function changedIdList(viewer: Partial<ViewerRecord>, action: IdListAction): Partial<ViewerRecord> | undefined {
  const [name, change] = changes[action.type];
  const ids = viewer[name];
  // An empty list is truthy and is changed as usual; only a missing one gives undefined.
  // UNPOKING_RESTAURANT, for example, yields a patch with the single key `voted`.
  return ids && { [name]: change(ids, idIn(action)) };
}
