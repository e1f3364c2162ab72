import { useState, type ReactNode } from 'react';
import { Dimensions, Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { Loading } from '@/components/Loading';
import { PageDots } from '@/components/PageDots';
import { Retry } from '@/components/Retry';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { Pager } from '@/platform/pager';
import type { PhotoList } from '@/state/images/photoLists';
import type { ImageRecord } from '@/state/records/image';

interface Props {
  /** How far the photos are read, and those that came so far. */
  list: PhotoList;
  photos: readonly Partial<ImageRecord>[];
  /** The first of them will be asked for. */
  isAwaited: boolean;
  /** Asks for the photos after so many. */
  fetchNext: (skip: number) => void;
  /** Is given no path where there is no photo. */
  renderPhoto: (path: string | undefined, width: number) => ReactNode;
  /** What the page knew before its photos came. */
  firstPath?: string;
  /** The analytics name of the page. */
  screen: string;
  /** Another photo is in view, by its place from 0. */
  onPhoto?: (index: number) => void;
}

/** The photos that members took, as pages to turn; a press opens the review that one belongs to. */
export function PhotoCarousel(props: Props) {
  const { list, photos, isAwaited, fetchNext, renderPhoto, firstPath, screen, onPhoto } = props;
  const navigation = useAppNavigation();
  const [width, setWidth] = useState(() => Dimensions.get('window').width);
  const [current, setCurrent] = useState(0);
  const { isLoading, error, hasMore = false, skip = 0, totalCount = 0 } = list;
  // While a page is read anew its list is empty for a moment.
  const [shown, setShown] = useState(photos);
  if (shown !== photos && (photos.length > 0 || !isLoading)) setShown(photos);

  const canGrow = hasMore && totalCount > shown.length;
  const grow = () => {
    if (!isLoading && hasMore) fetchNext(skip);
  };
  const turnTo = (index: number) => {
    setCurrent(index);
    if (index < shown.length) onPhoto?.(index);
    if (index >= shown.length - 1) grow();
  };

  const square = { width, height: width };
  const pages = shown.map(({ _id, path, review }, index) => (
    <Pressable
      accessibilityLabel={review && `${index + 1} / ${totalCount}`}
      accessibilityRole={review ? 'button' : undefined}
      disabled={!review}
      key={_id}
      onPress={() => navigation.push('Review', { review: { _id: review }, previousScreen: screen })}
    >
      {renderPhoto(path, width)}
    </Pressable>
  ));
  // Whoever turns on before the next photos are there finds them in this place.
  const next = (
    <View key="next" style={[styles.square, square]}>
      {error ? <Retry retry={grow} /> : <Loading color={COLORS.brand} size={36} />}
    </View>
  );

  const onlyOne = !firstPath && (isLoading || isAwaited) ? next : renderPhoto(firstPath, width);

  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {pages.length > 1 ? (
        <Pager label={`${current + 1} / ${totalCount}`} onPage={turnTo} width={width}>
          {canGrow ? [...pages, next] : pages}
        </Pager>
      ) : (
        (pages[0] ?? onlyOne)
      )}
      {totalCount > 1 && pages.length > 0 && <PageDots count={totalCount} current={current} />}
    </View>
  );
}

const styles = StyleSheet.create({
  square: { alignItems: 'center', justifyContent: 'center', backgroundColor: COLORS.liquorice.p30 },
});
