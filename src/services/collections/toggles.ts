import { http } from '@/api/http';
import { device } from '@/platform/device';
import {
  FOLLOW_COLLECTIONS,
  LIKE_COLLECTIONS,
  UNFOLLOW_COLLECTIONS,
  UNLIKE_COLLECTIONS,
} from '@/state/collections/actionTypes';
import type { CollectionRecord } from '@/state/records/collection';
import type { AppThunk } from '@/state/types';
import { sendEvent, trackMoE } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { MARKETING_EVENT_NAMES } from '@/tracking/marketingEventNames';
import { categories, events, options, screens } from '@/tracking/vocabulary';

import { wish } from '../lastWish';
import { readAccount } from '../users/readAccount';
import { collectionUrl } from './paths';

/** What turning something on, or off, dispatches and reports. */
interface Direction {
  action: `${'' | 'UN'}${'FOLLOW' | 'LIKE'}_COLLECTIONS`;
  successEvent: string;
  name: string;
}

interface Toggle {
  path: string;
  /** The field of the viewer's record that lists these collections. */
  list: 'followedCollections' | 'likedCollections';
  on: Direction;
  off: Direction;
}

const following: Toggle = {
  path: 'following',
  list: 'followedCollections',
  on: {
    action: FOLLOW_COLLECTIONS,
    successEvent: EVENT_NAMES.collection.followCollection,
    name: options.actions.follow,
  },
  off: {
    action: UNFOLLOW_COLLECTIONS,
    successEvent: EVENT_NAMES.collection.unfollowCollection,
    name: options.actions.unfollow,
  },
};

const liking: Toggle = {
  path: 'likes',
  list: 'likedCollections',
  on: {
    action: LIKE_COLLECTIONS,
    successEvent: EVENT_NAMES.collection.likeCollection,
    name: options.actions.like,
  },
  off: {
    action: UNLIKE_COLLECTIONS,
    successEvent: EVENT_NAMES.collection.unlikeCollection,
    name: options.actions.unlike,
  },
};

interface Tap {
  collectionID?: string;
  viewerID?: string;
}

const failureEvent = ({ name }: Direction): string => {
  const event = `${name}-${options.statuses.failure}`;
  return [screens.collection, categories.action, events.action.buttonPressed({ type: 'collection', event })].join('_');
};

/** Likes or follows a collection, or stops that. Every request is reported to analytics, even if it fails. */
const toggle =
  ({ path, list, on, off }: Toggle, isOn: boolean, { collectionID, viewerID }: Tap): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (!collectionID || !viewerID) return false;
    const directionOf = (isWanted: boolean) => (isWanted ? on : off);
    return wish({
      about: `${path} ${collectionID}`,
      isOn: !isOn,
      show: (isWanted) => dispatch({ type: directionOf(isWanted).action, viewerID, collectionID }),
      async send(isWanted) {
        const direction = directionOf(isWanted);
        const body = { collectionID, type: isWanted ? 'add' : 'remove', platform: device.os };
        let isDone = false;
        try {
          const { data } = await http.put(collectionUrl(collectionID, path), body);
          isDone = data?.success === true;
        } finally {
          if (isDone) void sendEvent({ event: direction.successEvent, data: { collection_id: collectionID } });
          else void sendEvent({ event: failureEvent(direction), data: { collectionID } });
        }
        return isDone;
      },
      look: async () => (await dispatch(readAccount(viewerID)))?.[list]?.includes(collectionID),
    });
  };

/** Follows a collection, or stops that. `isFollowed` is the state before the tap. */
export const follow =
  ({ isFollowed = false, ...tap }: Tap & { isFollowed?: boolean }): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(toggle(following, isFollowed, tap));
  };

interface Like extends Tap {
  /** The state before the tap. */
  isLiked?: boolean;
  collection?: Partial<CollectionRecord>;
}

export const like =
  ({ isLiked = false, collection, ...tap }: Like): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isNowLiked = await dispatch(toggle(liking, isLiked, tap));
    if (!isNowLiked || isLiked) return;
    trackMoE(MARKETING_EVENT_NAMES.moEngage.like.collection, { id: tap.collectionID, name: collection?.name });
  };
