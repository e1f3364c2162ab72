import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, type ReactNode, type Ref, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { ErrorBoundary } from '../errors/ErrorBoundary';
import { FetchingData } from '../FetchingData';
import { PullToRefresh } from '../PullToRefresh';
import { Retry } from '../Retry';
import { CalmScrollView } from './CalmScrollView';
import { idOf, type ListedRow, type Pages } from './pages';

type ListOptions<Row> = Pick<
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

interface Props<Row> extends ListOptions<Row> {
  /** From `usePages` or `useStoredPages`. */
  list: Pages<Row>;
  /** Rows are recycled for other records while the list scrolls, so keep a record's state in `useRecordState`. */
  renderRow: (row: Row, index: number) => ReactElement | null;
  /** What error reports call a row that cannot be drawn. */
  rowName: string;
  /** Drawn above the rows; scrolls with them. */
  header?: ReactNode;
  /** Shown while a page is loading. */
  waiting?: ReactNode;
  /** Shown in place of the rows until the first page has come. */
  skeleton?: ReactNode;
  /** Shown in place of the rows when there are none. */
  empty: ReactNode;
  /** Drawn below the last row when the list is complete. */
  end?: ReactNode;
  /** Always drawn at the very bottom, even while the list is loading, or if it is empty. */
  foot?: ReactNode;
  ref?: Ref<FlashListRef<Row>>;
}

const spinner = <FetchingData />;

/** A long list that loads more rows as it is scrolled, and starts again when it is pulled down. */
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
  ...listOptions
}: Props<Row>) {
  const hasRows = rows.length > 0;
  // Pages may have come although there is no row: all of their rows may be hidden.
  const needsPage = status === 'new' || (status === 'received' && !hasRows);
  const fetch = useEffectEvent(fetchNext);
  useEffect(() => {
    if (needsPage) fetch();
  }, [needsPage]);

  const retry = <Retry retry={fetchNext} />;
  const inPlaceOfRows = status === 'failed' ? retry : status === 'complete' ? empty : (skeleton ?? waiting);
  const belowRows = { new: null, received: null, waiting, failed: retry, complete: end }[status];

  return (
    <FlashList
      {...listOptions}
      ListEmptyComponent={<>{inPlaceOfRows}</>}
      ListEmptyComponentStyle={styles.fill}
      ListFooterComponent={
        <View style={hasRows && styles.foot}>
          {hasRows && belowRows}
          {foot}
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
        // A page that failed is requested again only when the person presses "Retry".
        if (status === 'received') fetchNext();
      }}
      refreshControl={<PullToRefresh onRefresh={refresh} refreshing={isRefreshing} />}
      renderItem={({ item, index }) => (
        <ErrorBoundary resetKey={idOf(item)} source={rowName}>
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
  // High enough for the spinner, so that the list does not jump when that appears or goes.
  foot: { minHeight: 96 },
});
