import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { MessageIcon } from '@/components/icons/MessageIcon';
import { TextWithAvatar } from '@/features/comments/public/TextWithAvatar';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { ReviewEntry } from '@/state/reviews/all';
import { selectReview } from '@/state/reviews/selectors';
import { sendEvent } from '@/tracking/analytics';
import { ImpressionTarget } from '@/tracking/ImpressionTarget';
import { impressionTypes } from '@/tracking/impressions';

import { isCardReview } from '../card/cardReview';
import { likeListedReview } from '../list/likeListedReview';
import { CardContextProvider } from './cardContext';
import { LikeButton } from './LikeButton';
import { Overall } from './Overall';
import { TextWithLinks } from './TextWithLinks';

interface Props {
  reviewId: string;
  /** The page that lists the reviews of its dish or product. */
  screen: 'dish' | 'product';
  /** The id of that dish or product. */
  entityId: string;
  index?: number;
}

const noComments: ReviewEntry['comments'] = [];

/** A review in the list on the page of its dish or product. It has no photos. */
export const ReviewListCard = memo(function ReviewListCard({ reviewId, screen, entityId, index = -1 }: Props) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const review = useAppSelector((state) => selectReview(state, reviewId));
  if (!isCardReview(review)) return null;
  const { user, overall, text, taggedEntities, comments = noComments } = review;

  const openReview = () => {
    navigation.push('Review', { review, previousScreen: screen });
    void sendEvent({ event: 'review-button-pressed', data: { reviewId } });
  };
  const openComments = () => {
    navigation.push('Comments', { type: 'review', item: review, sourceScreen: screen });
    void sendEvent({ event: 'comments-button-pressed' });
  };

  return (
    <CardContextProvider index={index} screen={screen}>
      <ImpressionTarget itemId={reviewId} screen={screen} type={impressionTypes.review}>
        <TextWithAvatar entityId={entityId} entityType={screen} user={user}>
          <Overall score={overall} />
          {/* Otherwise screen readers could not reach the links in the text. */}
          <Pressable accessible={false} onPress={openReview} style={styles.text}>
            <TextWithLinks entityId={reviewId} taggedEntities={taggedEntities} text={text} />
          </Pressable>
          <View style={styles.actions}>
            <LikeButton onLike={() => dispatch(likeListedReview(reviewId, screen))} review={review} />
            <Pressable
              accessibilityLabel="comments button"
              accessibilityRole="button"
              aria-valuetext={String(comments.length)}
              onPress={openComments}
              style={styles.comments}
            >
              <MessageIcon />
              <CustomText style={styles.count}>{comments.length}</CustomText>
            </Pressable>
          </View>
        </TextWithAvatar>
      </ImpressionTarget>
    </CardContextProvider>
  );
});

const styles = StyleSheet.create({
  text: { paddingVertical: 8 },
  actions: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 16 },
  comments: { minWidth: 44, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 4 },
  count: { fontFamily: FONTS.Montserrat[600] },
});
