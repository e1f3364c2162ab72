/*
 * Shows a found member's header, tabs and posts as one scrolling list. Both lists are read by
 * member and types, and the current section picks which one is shown, as cards or as rows of
 * photos. The tabs are rendered in the list's header and again on top of the list once it has
 * scrolled far enough. A reload covers the page, the follow counts and the invited count together,
 * and for viewers on their own profile the impact as well.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { PageList, type PageReading } from '@/components/longList/PageList';
import { useRecordState } from '@/components/longList/useRecordState';
import { ReviewCard } from '@/features/reviews/public/ReviewCard';
import { intersection } from '@/platform/intersection';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectReview } from '@/state/reviews/selectors';
import { selectIsViewer } from '@/state/users/selectors';
import { impressionTypes } from '@/tracking/impressions';
import { screens } from '@/tracking/vocabulary';

import { ProfileHeader } from './header/ProfileHeader';
import { useInvitedCount } from './header/useInvitedCount';
import type { ShownMember } from './shownMember';
import { EmptyTab } from './tabs/EmptyTab';
import { LoadingTiles } from './tabs/LoadingTiles';
import { PhotoRow } from './tabs/PhotoRow';
import { ProfileTabs, type Section } from './tabs/ProfileTabs';
import { ReviewsLine } from './tabs/ReviewsLine';
import { type PhotoRowIds, photoRows } from './tabs/photoRows';
import { UntypedTile } from './tabs/UntypedTile';
import { useDelayedValue } from './useDelayedValue';
import { useMemberPosts } from './useMemberPosts';
import { usePinnedTabs } from './usePinnedTabs';
import { useProfileVisit } from './useProfileVisit';

/**
 * Each list of types is joined into one string below, which compares by value, so a new render
 * does not look like a new query.
 */
const { reviews: reviewTypes, posts: postTypes } = config.reviews.types;

interface PostProps {
  reviewId: string;
  index: number;
  section: Section;
}

/**
 * One row of the list when it is shown as cards.
 */
function Post({ reviewId, index, section }: PostProps) {
  // The selector returns a boolean, so this row only renders again when the answer changes, not at
  // every change of the review. A review that is not in the store counts as typed and goes to the
  // card.
  const isUntyped = useAppSelector((state) => {
    const review = selectReview(state, reviewId);
    return Boolean(review && !review.type);
  });
  // Only the reviews tab replaces an untyped entry by a tile; under posts the same entry still
  // gets a card.
  if (section === 'reviews' && isUntyped) return <UntypedTile index={index} />;
  return <ReviewCard index={index} reviewId={reviewId} screen={screens.profile} />;
}

interface Props {
  user: ShownMember;
  page: PageReading;
}

/** The content of a profile: its header, and the member's reviews and posts. */
export function ProfileBody({ user, page }: Props) {
  // The parent uses the id as key, so another member mounts this component anew, and the state
  // below starts afresh.
  const { _id, latestContentType } = user;
  const dispatch = useAppDispatch();
  const isUserViewer = useAppSelector((state) => selectIsViewer(state, _id));
  const [invitedCount, countInvited] = useInvitedCount(_id);
  const lists = {
    reviews: useMemberPosts(_id, reviewTypes.join()),
    posts: useMemberPosts(_id, postTypes.join()),
  };
  // Any other type, and also an undefined one, opens the reviews: 'sales' gives posts, undefined
  // gives reviews.
  const isLatestContentPost = latestContentType === 'general' || latestContentType === 'sales';
  // Shows the tab of the member's latest post. Its type is not known until their record arrives, which resets this.
  const [chosenSection, setChosen] = useRecordState<Section>(
    latestContentType ?? '',
    isLatestContentPost ? 'posts' : 'reviews',
  );
  // The tabs get the chosen section and the content gets this delayed one, so the pressed tab can
  // be marked before the rows are exchanged.
  const section = useDelayedValue(chosenSection);
  const [isGrid, setIsGrid] = useState(true);
  useProfileVisit(user, isUserViewer);

  const countFollows = () => void dispatch(services.users.getFollowingFollowersCount(_id));
  // The effect event lets the effect run once per mount without listing the dispatch and the id as
  // dependencies.
  const begin = useEffectEvent(countFollows);
  useEffect(() => begin(), []);
  // Replaces the page's own reload in the list below, because the counts in the header are read
  // apart from the page.
  const reload = () => {
    page.reload();
    countFollows();
    countInvited();
    if (isUserViewer) void dispatch(services.impact.fetchImpact());
  };

  const { list: listRef, isPinned, measureHead, followScroll, backToTabs } = usePinnedTabs<string | PhotoRowIds>();
  // Goes back to the tabs after a choice, since the other list may be shorter than the current
  // scroll position.
  const choose = (next: Section) => {
    setChosen(next);
    backToTabs();
  };

  // The choice of the grid outlives a change of tab, but has no effect on posts: with isGrid true
  // and 'posts' chosen, the rows stay plain ids and are rendered as cards.
  const showsPhotos = section === 'reviews' && isGrid;
  const list = lists[section];
  // One element serves both places, so the tabs in the header and the pinned ones cannot differ in
  // what they show.
  const tabs = <ProfileTabs isUserViewer={isUserViewer} section={chosenSection} setSection={choose} user={user} />;
  return (
    <View style={styles.body}>
      <PageList<string | PhotoRowIds>
        empty={<EmptyTab tab={section} userId={_id} />}
        getItemType={(row) => (typeof row === 'string' ? 'card' : row.isFirst ? 'first photos' : 'photos')}
        header={
          <>
            <View onLayout={measureHead}>
              <ProfileHeader invitedCount={invitedCount} isUserViewer={isUserViewer} user={user} />
            </View>
            {tabs}
            {section === 'reviews' && (
              <ReviewsLine isGrid={isGrid} isUserViewer={isUserViewer} setIsGrid={setIsGrid} user={user} />
            )}
          </>
        }
        list={{ ...list, rows: showsPhotos ? photoRows(list.rows) : list.rows }}
        onScroll={(event) => {
          // The list takes one scroll handler, which both the pinned tabs and the tracking of seen
          // reviews depend on.
          followScroll(event);
          intersection.recheck(impressionTypes.review);
        }}
        page={{ ...page, reload }}
        ref={listRef}
        renderRow={(row, index) =>
          typeof row === 'string' ? <Post index={index} reviewId={row} section={section} /> : <PhotoRow row={row} />
        }
        rowName="ReviewCard"
        skeleton={showsPhotos ? <LoadingTiles /> : undefined}
        testID="profile-list"
      />
      {isPinned && <View style={styles.pinned}>{tabs}</View>}
    </View>
  );
}

/**
 * The pinned tabs lie over the list and take no room in it, so the rows do not jump when they
 * appear.
 */
const styles = StyleSheet.create({
  body: { flex: 1 },
  pinned: { position: 'absolute', top: 0, left: 0, right: 0 },
});
