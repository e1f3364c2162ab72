import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { PagedList } from '@/components/longList/PagedList';
import type { Pages } from '@/components/longList/pages';

import { FollowingCard } from './FollowingCard';
import type { Followed, ListKind } from './listKinds';
import type { FollowUser } from './useFollowUser';

interface Props<Kind extends ListKind> {
  type: Kind;
  list: Pages<Followed[Kind]>;
  /** The analytics name of the screen, for the rows. */
  screen: string;
  followUser: FollowUser;
  /** Shown instead of an empty list. */
  empty: ReactNode;
  onScroll?: () => void;
}

/** A list of followers, or of one kind of thing that a member follows. */
export const FollowList = <Kind extends ListKind>({ type, list, screen, followUser, ...listProps }: Props<Kind>) => (
  <PagedList
    {...listProps}
    contentContainerStyle={styles.content}
    list={list}
    renderRow={(entity, index) => (
      <FollowingCard entity={entity} followUser={followUser} index={index} screen={screen} type={type} />
    )}
    rowName="FollowingCard"
    style={list.rows.length > 0 && styles.ground}
  />
);

const styles = StyleSheet.create({
  ground: { backgroundColor: COLORS.liquorice.p20 },
  content: { paddingHorizontal: 12, paddingTop: 6, paddingBottom: 16 },
});
