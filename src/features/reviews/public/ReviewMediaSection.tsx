import { memo, useState } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { useRecordState } from '@/components/longList/useRecordState';
import { OptimizedImage } from '@/components/OptimizedImage';
import { PageDots } from '@/components/PageDots';
import { VideoContainer } from '@/components/video/VideoContainer';
import { Zoomable } from '@/components/Zoomable';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { Pager } from '@/platform/pager';
import { isVideo } from '@/services/media/mediaKinds';
import type { ImageRecord } from '@/state/records/image';

import type { CardReview } from '../card/cardReview';
import { ClapOverlay } from '../media/ClapOverlay';
import { openReviewedItem, getReviewedItem } from '../media/openReviewedItem';
import { TapGestures } from '../media/TapGestures';
import { useCardContext } from './cardContext';

interface Props {
  review: CardReview;
  /** How often the viewer has liked the card since it came on the screen. Each like shows a clap over the media. */
  claps: number;
  onDoubleTap: () => void;
  /** Called with the index of the photo or video that is shown now. */
  onPage?: (index: number) => void;
  /** Called when the viewer leaves a video. `endTime` is in seconds. */
  onVideoEnd: (videoId: string, endTime: number) => void;
}

const noMedia: ImageRecord[] = [];

/** The photos and videos of a post in a square. Several become pages to swipe. */
export const ReviewMediaSection = memo(function ReviewMediaSection({
  review,
  claps,
  onDoubleTap,
  onPage,
  onVideoEnd,
}: Props) {
  const { _id, type, images = noMedia } = review;
  const cardContext = useCardContext();
  const navigation = useAppNavigation();
  const [width, setWidth] = useState(() => Dimensions.get('window').width);
  /** `furthest` is the last page that was shown. The one after it is drawn in advance, the others are not. */
  const [{ page, furthest }, setPages] = useRecordState(_id, { page: 0, furthest: 0 });
  const square = { width, height: width };

  const draw = (medium: ImageRecord, index: number) => {
    if (index > furthest + 1) return null;
    if (isVideo(medium)) {
      return (
        <VideoContainer
          entityId={_id}
          entityType={type}
          feedType={cardContext.feedType}
          key={medium._id}
          media={medium}
          onDismissFullscreen={({ endTime }) => onVideoEnd(medium._id, endTime)}
          reviewIndex={cardContext.index}
          screenName={cardContext.screen}
        />
      );
    }
    const open = () => openReviewedItem({ review, photo: medium, mediaIndex: index, cardContext, navigation });
    return (
      <Zoomable>
        <TapGestures doubleTap={onDoubleTap} singleTap={getReviewedItem(review) && open}>
          <OptimizedImage path={medium.path} recyclingKey={medium._id} style={square} />
        </TapGestures>
      </Zoomable>
    );
  };
  const pages = images.map((medium, index) => (
    <View key={index} style={[styles.page, square]}>
      {draw(medium, index)}
    </View>
  ));

  const turnTo = (next: number) => {
    setPages({ page: next, furthest: Math.max(furthest, next) });
    onPage?.(next);
  };

  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={styles.square}
      testID="review-media-section"
    >
      {pages.length > 1 ? (
        <Pager key={_id} label={`${page + 1} / ${pages.length}`} onPage={turnTo} width={width}>
          {pages}
        </Pager>
      ) : (
        pages
      )}
      {pages.length > 1 && <PageDots count={pages.length} current={page} />}
      {claps > 0 && <ClapOverlay isFirst={claps === 1} key={claps} />}
    </View>
  );
});

const styles = StyleSheet.create({
  square: { width: '100%', aspectRatio: 1, overflow: 'hidden', backgroundColor: COLORS.liquorice.p30 },
  page: { overflow: 'hidden' },
});
