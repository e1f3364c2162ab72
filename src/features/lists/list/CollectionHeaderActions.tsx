import { askToSignUp } from '@/components/askToSignUp';
import { collectionSharingMeta } from '@/components/sharing/sharingMeta';
import { useLoginGate } from '@/components/useLoginGate';
import { useOnePress } from '@/components/useOnePress';
import { PageActions } from '@/features/entities/public/PageActions';
import type { ScreenParams } from '@/navigation/screenParams';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { share } from '@/platform/share';
import { collections } from '@/services/collections';
import type { StoredCollection } from '@/state/collections/all';
import { selectCollection } from '@/state/collections/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';
import { sendEvent, trackMoE } from '@/tracking/analytics';
import { EVENT_NAMES, MARKETING_EVENT_NAMES } from '@/tracking/eventNames';
import { engagementActions, screens } from '@/tracking/vocabulary';

const events = EVENT_NAMES.collection;
const marketingEvents = MARKETING_EVENT_NAMES.moEngage;

interface Props {
  collection: StoredCollection;
  isOwn: boolean;
  /** The list as the route names it. */
  routeCollection: NonNullable<ScreenParams['Collection']>['collection'];
}

// `toggleFollow` and `toggleLike` read the store when the button is pressed, since it may have changed after the last
// render.

const toggleFollow =
  (collectionID: string): AppThunk =>
  (dispatch, getState) => {
    const viewerID = selectViewerId(getState()) ?? '';
    const { followers = [], name } = selectCollection(getState(), collectionID);
    const isFollowed = followers.includes(viewerID);
    void dispatch(collections.follow({ collectionID, viewerID, isFollowed }));
    if (!isFollowed) trackMoE(marketingEvents.follow.collection, { id: collectionID, name });
  };

const toggleLike =
  (collectionID: string): AppThunk =>
  (dispatch, getState) => {
    const viewerID = selectViewerId(getState()) ?? '';
    const collection = selectCollection(getState(), collectionID);
    const isLiked = collection.likes?.includes(viewerID);
    void dispatch(collections.like({ collectionID, viewerID, isLiked, collection }));
  };

/**
 * The buttons in the header of a list: its owner can edit it, others can follow and like it, and everybody can share
 * it.
 */
export function CollectionHeaderActions({ collection, isOwn, routeCollection }: Props) {
  const { _id = '', followers = [], likes = [], items = [] } = collection;
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const viewerId = useAppSelector(selectViewerId) ?? '';

  const [follow] = useLoginGate(screens.collection, engagementActions.followCollection, () =>
    dispatch(toggleFollow(_id)),
  );
  const like = () => dispatch(viewerId ? toggleLike(_id) : askToSignUp({}));
  const [shareCollection] = useOnePress(() => {
    const { content, options } = collectionSharingMeta(collection);
    void sendEvent({
      event: events.shareCollection,
      data: { collection_id: _id, collection_item_count: items.length },
    });
    trackMoE(marketingEvents.share.collection, { id: routeCollection?._id, name: routeCollection?.name });
    return share(content, options).catch(() => {});
  });
  const edit = () => {
    void sendEvent({ event: events.initiateEditCollection, data: { collection_id: _id } });
    navigation.navigate('EditCollection', { collectionID: _id });
  };

  return (
    <PageActions
      edit={edit}
      follow={() => void follow()}
      isFollowing={followers.includes(viewerId)}
      isLiked={likes.includes(viewerId)}
      like={like}
      share={shareCollection}
      type={isOwn ? 'viewerCollection' : 'userCollection'}
    />
  );
}
