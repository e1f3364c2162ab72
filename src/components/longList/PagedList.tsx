import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, type ReactNode, type Ref, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { ErrorBoundary } from '../errors/ErrorBoundary';
import { FetchingData } from '../FetchingData';
import { PullDown } from '../PullDown';
import { Retry } from '../Retry';
import { CalmScrollView } from './CalmScrollView';
import { idOf, type ListedRow, type Pages } from './pages';

type Looks<Row> = Pick<
  FlashListProps<Row>,
  | 'contentContainerStyle'
  | 'extraData'
  | 'getItemType'
  | 'ItemSeparatorComponent'
  | 'keyboardDismissMode'
  | 'keyExtractor'
  | 'numColumns'
  | 'onScroll'
  | 'onViewableItemsChanged'
  | 'style'
  | 'testID'
  | 'viewabilityConfig'
>;

interface Props<Row> extends Looks<Row> {
  /** From `usePages` or `useStoredPages`. */
  list: Pages<Row>;
  /** A row is drawn again for another record as the list moves: what belongs to a record is keyed by its id. */
  renderRow: (row: Row, index: number) => ReactElement | null;
  /** What the rows are called in the report of one that cannot be drawn. */
  rowName: string;
  /** Stands above the rows and moves with them. */
  header?: ReactNode;
  /** Says that rows are on their way. */
  waiting?: ReactNode;
  /** Takes the place of the rows until the first page has come. */
  skeleton?: ReactNode;
  /** Takes the place of the rows when there are none. */
  empty: ReactNode;
  /** Stands below the last row of all. */
  end?: ReactNode;
  /** Stands at the foot in any case, as soon as no more rows come by themselves. */
  foot?: ReactNode;
  ref?: Ref<FlashListRef<Row>>;
}

const spinner = <FetchingData />;

/** A long list that asks for more as it is read, and is begun anew by pulling it down. */
export function PagedList<Row extends ListedRow>({
  list: { rows, status, fetchNext, refresh, isRefreshing, hasRefreshFailed },
  renderRow,
  rowName,
  header,
  waiting = spinner,
  skeleton,
  empty,
  end,
  foot,
  contentContainerStyle,
  keyExtractor = idOf,
  ...looks
}: Props<Row>) {
  const hasRows = rows.length > 0;
  // Also when nothing of the pages that came is shown, as after hiding all of it.
  const isWanting = status === 'new' || (status === 'received' && !hasRows);
  const fetch = useEffectEvent(fetchNext);
  useEffect(() => {
    if (isWanting) fetch();
  }, [isWanting]);

  const retry = <Retry retry={fetchNext} />;
  const inPlaceOfRows = status === 'failed' ? retry : status === 'complete' ? empty : (skeleton ?? waiting);
  const belowRows = { new: null, received: null, waiting, failed: retry, complete: end }[status];

  return (
    <FlashList
      {...looks}
      ListEmptyComponent={<>{inPlaceOfRows}</>}
      ListEmptyComponentStyle={styles.fill}
      ListFooterComponent={
        <View style={hasRows && styles.foot}>
          {hasRows && belowRows}
          {(status === 'complete' || status === 'failed') && foot}
        </View>
      }
      ListHeaderComponent={
        <>
          {header}
          {hasRows && hasRefreshFailed && <Retry retry={refresh} />}
        </>
      }
      contentContainerStyle={[!hasRows && styles.fill, contentContainerStyle]}
      data={rows}
      keyboardShouldPersistTaps="handled"
      keyExtractor={keyExtractor}
      onEndReached={() => {
        // What failed is asked for again by the person alone.
        if (status === 'received') fetchNext();
      }}
      refreshControl={<PullDown onRefresh={refresh} refreshing={isRefreshing} />}
      renderItem={({ item, index }) => (
        <ErrorBoundary of={idOf(item)} source={rowName}>
          {renderRow(item, index)}
        </ErrorBoundary>
      )}
      renderScrollComponent={CalmScrollView}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
    />
  );
}

const styles = StyleSheet.create({
  fill: { flexGrow: 1 },
  // As high as what comes and goes in it, so that the list does not jump.
  foot: { minHeight: 96 },
});
