/*
 * Lists members from one of two sources: the likers of a review, fetched by its id, or the members
 * whose ids the route carries. `LikedBy` sorts out the route's parameters, reports the view and
 * picks the source; `Members` pages through it and draws the rows. A review found missing is
 * reported back through a callback, and `LikedBy` then hands `Members` a different empty state.
 */
import { type ReactElement, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { BackHeader } from '@/components/BackHeader';
import { FetchingData } from '@/components/FetchingData';
import { PagedList } from '@/components/longList/PagedList';
import type { FetchPage } from '@/components/longList/pages';
import { usePages } from '@/components/longList/usePages';
import { UserNotFound } from '@/features/profile/public/UserNotFound';
import { useTranslation } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/routes';
import { users } from '@/services/users';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { UserRecord } from '@/state/records/user';
import { selectViewerId } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { likersOf, membersByIds } from './likers';
import { trackFollow } from './public/trackFollow';
import { UserListCard } from './UserListCard';
import { useFollowUser } from './useFollowUser';

interface MembersProps {
  fetchPage: FetchPage<UserRecord>;
  screen: string;
  empty: ReactElement | null;
}

function Members({ fetchPage, screen, empty }: MembersProps) {
  const { t } = useTranslation('likedBy');
  const dispatch = useAppDispatch();
  const isLoggedIn = Boolean(useAppSelector(selectViewerId));
  const followUser = useFollowUser(screen, trackFollow);
  // Wraps the given fetch so that every page of members is followed by a check of whom the viewer
  // follows.
  const list = usePages<UserRecord>(async (received) => {
    const page = await fetchPage(received);
    const ids = page.rows.map(({ _id }) => _id);
    // Not awaited, so the rows appear without waiting for the check; the buttons read the store
    // and change once it is filled. Visitors who are not logged in, and empty pages, cause no
    // request.
    if (isLoggedIn && ids.length > 0) void dispatch(users.checkFollowing({ users: ids }));
    return page;
  });
  return (
    <PagedList
      empty={empty}
      list={list}
      renderRow={(user, index) => <UserListCard followUser={followUser} index={index} screen={screen} user={user} />}
      rowName="UserListCard"
      style={list.rows.length > 0 && styles.ground}
      waiting={<FetchingData text={t('fetching')} />}
    />
  );
}

const stringOrUndefined = (value: unknown): string | undefined => (typeof value === 'string' ? value : undefined);

/** The members who have clapped for something, or who follow a list. */
export function LikedBy({ route }: Pick<ScreenProps<'LikedBy'>, 'route'>) {
  const { t } = useTranslation('likedBy');
  const { users: ids = [], screen = '', previousScreen, entity, followedByScreen, ...otherParams } = route.params ?? {};
  // A link can put anything here.
  const { _id, type } = Object(entity) as Record<string, unknown>;
  // An explicit parameter wins over the entity's own id. An `_id` that is not a string counts as
  // absent, so `{ _id: 5 }` leads to an empty id.
  const entityId = otherParams.entityId ?? stringOrUndefined(_id) ?? '';
  const entityType = otherParams.entityType ?? stringOrUndefined(type);

  // An effect event sees the current values without being a dependency, which lets the effect
  // below keep an empty list and report once per mount.
  const trackView = useEffectEvent(() => {
    const isFollowedBy = screen === 'followed_by';
    const event = isFollowedBy ? EVENT_NAMES.collection.viewFollowedBy : EVENT_NAMES.review.viewLikedBy;
    void sendEvent({ event, data: { entity_type: entityType, entity_id: entityId } });
  });
  useEffect(() => trackView(), []);

  // Keeps the id rather than a flag, so that a miss applies to that review alone: after "a" was
  // missing, a change to "b" compares unequal and shows no error.
  const [missingReviewId, setMissingReviewId] = useState<string>();
  // Drops entries from the route that are not strings before they are used as ids.
  const memberIds = ids.filter((id) => typeof id === 'string');
  const isOfReview = screen === screens.reviewLikedBy && entityId !== '';
  // For a review, having no likers is not the same as being missing: only the callback sets the
  // latter, and an empty list otherwise shows nothing. For a list of ids, having none is enough.
  const isNotFound = isOfReview ? missingReviewId === entityId : memberIds.length === 0;
  // The `key` combines screen and entity, so a change of either mounts `Members` anew with a list
  // of its own.
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <BackHeader
        previousScreen={previousScreen}
        screen={screen}
        title={t(followedByScreen ? 'headerFollowed' : 'headerLiked')}
      />
      <Members
        empty={isNotFound ? <UserNotFound /> : null}
        fetchPage={isOfReview ? likersOf(entityId, () => setMissingReviewId(entityId)) : membersByIds(memberIds)}
        key={`${screen} ${entityId}`}
        screen={screen}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  ground: { backgroundColor: COLORS.liquorice.p20 },
});
