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

import { collectionUrl } from './paths';

/** Turning something on or off: what is shown, and what analytics calls it. */
interface Direction {
  action: string;
  successEvent: string;
  name: string;
}

interface Toggle {
  path: string;
  on: Direction;
  off: Direction;
}

const following: Toggle = {
  path: 'following',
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

/** Shows the change at once and takes it back when the server refuses. Tells whether it holds. */
const turn =
  ({ path, on, off }: Toggle, isOn: boolean, { collectionID, viewerID }: Tap): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (!collectionID || !viewerID) return false;
    const [wanted, opposite] = isOn ? [off, on] : [on, off];
    dispatch({ type: wanted.action, viewerID, collectionID });
    try {
      const body = { collectionID, type: isOn ? 'remove' : 'add', platform: device.os };
      const { data } = await http.put(collectionUrl(collectionID, path), body);
      if (data?.success !== true) throw new Error('The server refused');
    } catch {
      dispatch({ type: opposite.action, viewerID, collectionID });
      void sendEvent({ event: failureEvent(wanted), data: { collectionID } });
      return false;
    }
    void sendEvent({ event: wanted.successEvent, data: { collection_id: collectionID } });
    return true;
  };

/** `isFollowed`: before the tap. */
export const follow =
  ({ isFollowed = false, ...tap }: Tap & { isFollowed?: boolean }): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(turn(following, isFollowed, tap));
  };

interface Like extends Tap {
  /** Before the tap. */
  isLiked?: boolean;
  collection?: Partial<CollectionRecord>;
}

export const like =
  ({ isLiked = false, collection, ...tap }: Like): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isDone = await dispatch(turn(liking, isLiked, tap));
    if (!isDone || isLiked) return;
    trackMoE(MARKETING_EVENT_NAMES.moEngage.like.collection, { id: tap.collectionID, name: collection?.name });
  };
