import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { cardEventData, useCardContext } from '@/features/reviews/public/cardContext';
import { useTranslation } from '@/i18n/i18n';
import type { ReviewEntry } from '@/state/reviews/all';
import { sendEvent } from '@/tracking/analytics';
import { entityType } from '@/tracking/entityType';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { openComments } from '../openComments';
import { CommentsContainer } from './CommentsContainer';

interface Props {
  review: ReviewEntry & { _id: string };
}

/** The comments on a post, and the way to add one. */
export function CommentPreview({ review }: Props) {
  const { t } = useTranslation('review.comment');
  const cardContext = useCardContext();

  const addComment = () => {
    openComments({ type: 'review', itemId: review._id }, cardContext);
    void sendEvent({
      event: EVENT_NAMES.comment.tapComments,
      data: {
        screen_name: cardContext.screen,
        entity_type: entityType(review),
        entity_id: review._id,
        is_reply: false,
        ...cardEventData(cardContext),
      },
    });
  };

  return (
    <>
      {Boolean(review.comments?.length) && (
        <View style={styles.comments}>
          <CommentsContainer item={review} type="review" />
        </View>
      )}
      <Pressable accessibilityRole="button" onPress={addComment} style={styles.add} testID="add-comment">
        <CustomText style={styles.placeholder}>{t('placeholder')}</CustomText>
      </Pressable>
    </>
  );
}

const line = { borderTopColor: COLORS.liquorice.p40, borderTopWidth: StyleSheet.hairlineWidth };

const styles = StyleSheet.create({
  comments: { ...line, paddingHorizontal: 16, paddingBottom: 12 },
  add: { ...line, minHeight: 44, justifyContent: 'center', paddingHorizontal: 16 },
  placeholder: { color: COLORS.liquorice.p70 },
});
