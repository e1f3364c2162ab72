import { NavigationService } from '@/navigation/NavigationService';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

interface Params {
  /** Ids of members. */
  users: readonly string[] | undefined;
  kind: 'likes' | 'followers';
  collectionID: string | undefined;
}

const kinds = {
  likes: { screen: screens.collectionLikedBy, event: EVENT_NAMES.collection.tapLikes, count: 'like_count' },
  followers: {
    screen: screens.collectionFollowedBy,
    event: EVENT_NAMES.collection.tapFollowers,
    count: 'followers_count',
  },
};

/** Shows who has clapped for a list, or who follows it. Does nothing if there is nobody. */
export function goToLikedByOrFollowedByScreen({ users = [], kind, collectionID }: Params): void {
  if (users.length === 0) return;
  const { screen, event, count } = kinds[kind];
  const entity = { type: 'collection', _id: collectionID };
  const about = { screen_name: screens.collection, entity_id: collectionID, entity_type: 'collection' };
  void sendEvent({ event, data: { ...about, [count]: users.length } });
  NavigationService.push('LikedBy', {
    users: [...users],
    screen,
    ...(kind === 'followers' && { followedByScreen: true }),
    entity,
    previousScreen: screens.collection,
  });
}
