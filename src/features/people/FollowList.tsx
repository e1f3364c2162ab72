import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FetchingData } from '@/components/FetchingData';
import { Retry } from '@/components/Retry';

import { FollowingCard } from './FollowingCard';
import type { Followed, ListKind } from './listKinds';
import type { FollowUser } from './useFollowUser';
import { idOf, type Pages } from './usePages';

interface Props<Kind extends ListKind> {
  type: Kind;
  pages: Pages<Followed[Kind]>;
  /** The analytics name that the rows hand on. */
  screen: string;
  followUser: FollowUser;
  /** Stands in place of a list without rows. */
  empty: ReactNode;
  onScroll?: () => void;
}

/** A list that grows as it is read. */
export function FollowList<Kind extends ListKind>({
  type,
  pages: { rows, status, fetchNext },
  screen,
  followUser,
  empty,
  onScroll,
}: Props<Kind>) {
  const fetchFirst = useEffectEvent(() => void fetchNext());
  useEffect(() => fetchFirst(), []);

  const progress =
    status === 'failed' ? <Retry retry={() => void fetchNext()} /> : status !== 'received' && <FetchingData />;
  if (rows.length === 0) return status === 'complete' ? empty : <View style={styles.waiting}>{progress}</View>;

  return (
    <FlatList
      ListFooterComponent={status === 'complete' ? null : <View style={styles.foot}>{progress}</View>}
      contentContainerStyle={styles.content}
      data={rows}
      keyExtractor={idOf}
      onEndReached={() => {
        if (status === 'received') void fetchNext();
      }}
      onScroll={onScroll}
      renderItem={({ item, index }) => (
        <FollowingCard entity={item} followUser={followUser} index={index} screen={screen} type={type} />
      )}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      style={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  waiting: { flex: 1, justifyContent: 'center', paddingBottom: 96 },
  list: { flex: 1, backgroundColor: COLORS.liquorice.p20 },
  content: { paddingHorizontal: 12, paddingTop: 6, paddingBottom: 16 },
  // As high as what comes and goes in it, so that the list does not jump.
  foot: { minHeight: 48 },
});
