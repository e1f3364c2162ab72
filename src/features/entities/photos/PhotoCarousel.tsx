import { useState } from 'react';
import { Dimensions, Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { Loading } from '@/components/Loading';
import { PageDots } from '@/components/PageDots';
import { Retry } from '@/components/Retry';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { Pager } from '@/platform/pager';
import type { DishRecord } from '@/state/records/dish';
import type { ProductRecord } from '@/state/records/product';

import { EntityPhoto } from './EntityPhoto';
import { usePhotos } from './usePhotos';

const placeholders = { dish: 'icon_dish_white', product: 'icon_product_white' } as const;

interface Props {
  /** The kind of record, which is also the analytics name of the page. */
  type: keyof typeof placeholders;
  record: DishRecord | ProductRecord;
  /** Whether the record is still being fetched, so that photos may still come. */
  isAwaited: boolean;
  /** Called when another photo comes into view. */
  onPhoto?: (totalCount: number) => void;
}

/** The photos that members took, to swipe through. A press on a photo opens its review. */
export function PhotoCarousel({ type, record: { _id: recordId, image }, isAwaited, onPhoto }: Props) {
  const navigation = useAppNavigation();
  const [width, setWidth] = useState(() => Dimensions.get('window').width);
  const [current, setCurrent] = useState(0);
  const { list, photos, fetchNext } = usePhotos(type, recordId);
  const { isLoading, error, hasMore = false, totalCount = 0 } = list;

  const canGrow = hasMore && totalCount > photos.length;
  // A refresh leaves only the first few photos in the list, so `current` may be too high.
  const inView = Math.min(current, canGrow ? photos.length : Math.max(0, photos.length - 1));
  const turnTo = (index: number) => {
    setCurrent(index);
    if (index < photos.length) onPhoto?.(totalCount);
    if (index >= photos.length - 1) fetchNext();
  };

  const square = { width, height: width };
  const pages = photos.map(({ _id, path, review }, index) => (
    <Pressable
      accessibilityLabel={review && `${index + 1} / ${totalCount}`}
      accessibilityRole={review ? 'button' : undefined}
      disabled={!review}
      key={_id}
      onPress={() => navigation.push('Review', { review: { _id: review }, previousScreen: type })}
    >
      <EntityPhoto path={path} placeholder={placeholders[type]} width={width} />
    </Pressable>
  ));
  // Follows the last photo while there are more to fetch: shows that they are being loaded, or "Retry".
  const next = (
    <View key="next" style={[styles.square, square]}>
      {error ? <Retry retry={fetchNext} /> : <Loading color={COLORS.brand} size={36} />}
    </View>
  );

  // The record's own picture, until the photos have loaded.
  const firstPath = typeof image === 'string' ? image : image?.path;
  const isComing = !firstPath && (isLoading || isAwaited);
  const onlyOne = isComing ? next : <EntityPhoto path={firstPath} placeholder={placeholders[type]} width={width} />;

  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {pages.length > 1 ? (
        <Pager label={`${inView + 1} / ${totalCount}`} onPage={turnTo} width={width}>
          {canGrow ? [...pages, next] : pages}
        </Pager>
      ) : (
        (pages[0] ?? onlyOne)
      )}
      {totalCount > 1 && pages.length > 0 && <PageDots count={totalCount} current={inView} />}
    </View>
  );
}

const styles = StyleSheet.create({
  square: { alignItems: 'center', justifyContent: 'center', backgroundColor: COLORS.liquorice.p30 },
});
