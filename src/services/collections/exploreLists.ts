/*
 * Fetches the explore lists of a country, then fills in their owners' names and preview pictures.
 * `fetchExploreLists` puts the lists into the state first; names and pictures follow as separate
 * actions that refer to a list by its id. These later fetches catch their own failures, so a
 * missing name or picture leaves the lists in place.
 */
import { config } from '@/app/config';
import {
  ERROR_FETCHING_EXPLORE_LISTS,
  FETCHING_EXPLORE_LISTS,
  RECEIVED_EXPLORE_LIST_IMAGE,
  RECEIVED_EXPLORE_LIST_USER,
  RECEIVED_EXPLORE_LISTS,
} from '@/state/collections/actionTypes';
import type { ExploreListRecord, SavedEntityType } from '@/state/records/collection';
import type { PictureReference } from '@/state/records/image';
import type { AppThunk } from '@/state/types';

import { fetchRows } from '../fetchRows';

/** Every order is equally likely. */
function shuffled<Item>(items: readonly Item[]): Item[] {
  // The Fisher-Yates shuffle.
  const mixed: Item[] = [];
  // Builds a new array and leaves `items` alone. Each item takes a random place among those so
  // far, and the one that was there moves to the end. With a, b, c: a goes to 0; if b draws 0, a
  // is copied to 1 and b put at 0; if c draws 2, its own index, nothing moves and the result is b,
  // a, c.
  items.forEach((item, index) => {
    const position = Math.floor(Math.random() * (index + 1));
    if (position < index) mixed.push(mixed[position]!);
    mixed[position] = item;
  });
  return mixed;
}

const previewedEntries = 3;

interface EntityImage {
  type: SavedEntityType;
  itemId: string;
  collectionId: string;
}

export const fetchExploreListsItemImage =
  ({ type, itemId, collectionId }: EntityImage): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { restaurants_dishes: dish, restaurants: restaurant, brands: brand, products: product } = config.api.v2;
    try {
      // The settings use plural names, and `restaurants_dishes` for a dish, so the type of an
      // entry has to be mapped to its path.
      const path = { dish, restaurant, brand, product }[type];
      const [entity] = await fetchRows<{ image: PictureReference }>(path, { fields: 'image', id: itemId });
      if (entity?.image) dispatch({ type: RECEIVED_EXPLORE_LIST_IMAGE, image: entity.image, list: collectionId });
    } catch {
      // A list can do without one of its previews.
    }
  };

/**
 * The mapped keys are `dishId`, `restaurantId` and so on, which lets the id be read as
 * `${type}Id`.
 */
type EntryRow = { collectionId: string; type: SavedEntityType } & { [Type in SavedEntityType as `${Type}Id`]: string };

/** Previews the first entries of a list. */
export const fetchExploreListsItems =
  (entryIds: readonly string[]): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (entryIds.length === 0) return;
    try {
      const entries = await fetchRows<EntryRow>(config.api.v2.collections_items, {
        fields: 'collectionId,brandId,dishId,productId,restaurantId,type',
        id: entryIds.slice(0, previewedEntries).join(','),
      });
      const images = entries.map((entry) => {
        const { type, collectionId } = entry;
        return dispatch(fetchExploreListsItemImage({ type, itemId: entry[`${type}Id`], collectionId }));
      });
      await Promise.all(images);
    } catch {
      // The list shows its name alone.
    }
  };

const fetchOwners =
  (lists: readonly ExploreListRecord[]): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      const users = await fetchRows<{ id: string; username: string }>(config.api.v2.users, {
        fields: 'id,username',
        id: lists.map(({ userId }) => userId).join(','),
      });
      // Looked up by id, so the order of the rows does not matter, and an owner of two lists is
      // named on both. A list whose owner is not among the rows gets no action.
      const usernames = new Map(users.map(({ id, username }) => [id, username]));
      for (const { id, userId } of lists) {
        const username = usernames.get(userId);
        if (username) dispatch({ type: RECEIVED_EXPLORE_LIST_USER, list: id, username });
      }
    } catch {
      // The lists are shown without their owners' names.
    }
  };

/** The best collections from a country, each time in another order. */
export const fetchExploreLists =
  ({ countryCode }: { countryCode: string }): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: FETCHING_EXPLORE_LISTS });
    try {
      const rows = await fetchRows<ExploreListRecord>(config.api.v2.collections, {
        fields: 'id,userId,collectionItems,name',
        countryCodes: countryCode,
        limit: 10,
        sort: 'score_desc',
      });
      // Shuffling changes the order of the ten best, not which lists are among them.
      const data = shuffled(rows);
      dispatch({ type: RECEIVED_EXPLORE_LISTS, data });
      if (data.length === 0) return;
      const previews = rows.map(({ collectionItems = [] }) => dispatch(fetchExploreListsItems(collectionItems)));
      await Promise.all([dispatch(fetchOwners(data)), ...previews]);
    } catch {
      // Reached when the lists themselves cannot be fetched; the fetches for owners and previews
      // do not reject for a failed request.
      dispatch({ type: ERROR_FETCHING_EXPLORE_LISTS });
    }
  };
