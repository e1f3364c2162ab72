/*
 * Stacks the parts of a post and decides from its type and content which of them appear. It holds
 * the state that several parts share: the header and the stars both set which modal is open, and
 * the quantity chosen in the listing's info is what the buying actions start from. The handlers
 * for likes and media come from one `useLikes` call for this post and go down to the media, the
 * framed original and the action row. While a deletion is loading, a cover is drawn last, above
 * everything else.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { useRecordState } from '@/components/longList/useRecordState';
import { CommentPreview } from '@/features/comments/public/CommentPreview';
import { SalesPostActions } from '@/features/marketplace/public/SalesPostActions';
import { SignalImpressionTarget } from '@/tracking/SignalImpressionTarget';
import { entityType } from '@/tracking/entityType';
import { impressionTypes } from '@/tracking/impressions';

import { screenName, useCardContext } from '../public/cardContext';
import { LinkPreview } from '../public/LinkPreview';
import { RDBPInfo } from '../public/RDBPInfo';
import { ReviewMediaSection } from '../public/ReviewMediaSection';
import { CardActions } from './CardActions';
import { CardModal, type CardModalKind } from './CardModal';
import type { CardReview } from './cardReview';
import { DeleteLoading } from './DeleteLoading';
import { Repost } from './Repost';
import { ReviewCardHeader } from './ReviewCardHeader';
import { SustainabilityLinks } from './SustainabilityLinks';
import { TextRatingAndSalesInfo } from './TextRatingAndSalesInfo';
import { useLikes } from './useLikes';

/** All of a post from its author down to its comments. */
export function CardBody({ review }: { review: CardReview }) {
  const { _id, type, images, linkPreview, sustainabilityLabels, text, deleting, review: repostedPost } = review;
  const { screen, index } = useCardContext();
  const { claps, like, likeByDoubleTap, turnPage, leaveVideo } = useLikes(_id);
  // Bound to the post's id, because a list row can be handed another post while it stays mounted.
  // An open modal then closes instead of acting on the new post.
  const [openModal, setOpenModal] = useRecordState<CardModalKind | null>(_id, null);
  // Also bound to the id, so a number picked for one listing does not carry over to the next; it
  // starts again at 1.
  const [quantity, setQuantity] = useRecordState(_id, 1);

  // Missing and empty image lists count alike. The link preview is a fallback, so it is drawn only
  // when this is false.
  const hasMedia = Boolean(images?.length);
  const isReview = type === 'dish' || type === 'product';
  const isListing = type === 'sales';
  // The same handlers serve this post's media and those of the original inside a repost, which is
  // why a double tap there likes the repost. `turnPage` stays out, since it belongs to this post's
  // own media alone.
  const media = { claps, onDoubleTap: likeByDoubleTap, onVideoEnd: leaveVideo };

  // The text block appears for an empty text too, as `text != null` holds for '', so a review
  // without words still shows its stars. A listing gets the block even when its text is null.
  return (
    <View style={styles.card} testID="review-card">
      {openModal && <CardModal closeModal={() => setOpenModal(null)} kind={openModal} review={review} />}
      <ReviewCardHeader openMenu={() => setOpenModal('edit')} review={review} />

      {hasMedia && <ReviewMediaSection onPage={turnPage} review={review} {...media} />}
      {!hasMedia && linkPreview?.url && (
        <View style={styles.inset}>
          <LinkPreview entityId={_id} entityType={entityType(review)} linkPreview={linkPreview} />
        </View>
      )}
      {!hasMedia && <View style={styles.gap4} />}

      {isReview && (
        <View style={styles.subject}>
          {/* The dish or product, with its restaurant or brand. */}
          <RDBPInfo review={review} />
        </View>
      )}
      {Boolean(sustainabilityLabels?.length) && (
        <View style={[styles.inset, isListing && styles.belowMedia]}>
          <SustainabilityLinks review={review} />
        </View>
      )}
      {type === 'general' && hasMedia && Boolean(text) && <View style={styles.gap12} />}
      {repostedPost && <Repost review={repostedPost} {...media} />}
      {isListing && <View style={styles.gap16} />}

      {(text != null || isListing) && (
        <SignalImpressionTarget
          entityId={_id}
          entityType={impressionTypes.review}
          payload={{ index }}
          screen={screenName(screen)}
        >
          <TextRatingAndSalesInfo
            openRatings={() => setOpenModal('ratings')}
            quantity={quantity}
            review={review}
            setQuantity={setQuantity}
          />
        </SignalImpressionTarget>
      )}
      {isListing && <SalesPostActions initialQuantity={quantity} listing={review} />}
      <CardActions onLike={like} review={review} />
      <CommentPreview review={review} />
      {deleting?.isLoading && <DeleteLoading isGeneralPost={type === 'general'} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingBottom: 12, backgroundColor: COLORS.white },
  inset: { paddingHorizontal: 16 },
  belowMedia: { paddingTop: 12 },
  subject: { paddingHorizontal: 16, paddingVertical: 12 },
  gap4: { height: 4 },
  gap12: { height: 12 },
  gap16: { height: 16 },
});
