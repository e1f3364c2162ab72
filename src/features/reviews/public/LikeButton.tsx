import { Pressable, StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { FONTS } from '@/app/constants/fonts';
import { AnimatedButton } from '@/components/AnimatedButton';
import { CustomText } from '@/components/CustomText';
import { ClapIcon } from '@/components/icons/ClapIcon';
import { toggleState } from '@/components/toggleState';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import type { ReviewEntry } from '@/state/reviews/all';
import { sendEvent } from '@/tracking/analytics';
import { entityType } from '@/tracking/entityType';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { cardEventData, useCardContext } from './cardContext';

interface Props {
  review: ReviewEntry;
  /** Likes the review, or takes the like back. */
  onLike: () => void;
}

const CLAP_SIZE = 24;

/** The button that likes a review, and the number of likes. A press on the number shows who liked it. */
export function LikeButton({ review, onLike }: Props) {
  const navigation = useAppNavigation();
  const cardContext = useCardContext();
  const { _id, isLiked = false, likesCount = 0 } = review;

  const openLikes = () => {
    const kind = entityType(review);
    if (likesCount > 0) {
      navigation.push('LikedBy', {
        screen: screens.reviewLikedBy,
        previousScreen: screens.review,
        entity: review,
        entityType: kind,
        entityId: _id,
      });
    }
    void sendEvent({
      event: EVENT_NAMES.review.tapLikes,
      data: {
        screen_name: cardContext.screen,
        entity_id: _id,
        entity_type: kind,
        ...cardEventData(cardContext),
        like_count: likesCount,
      },
    });
  };

  return (
    <View style={styles.row}>
      <AnimatedButton {...toggleState(isLiked)} accessibilityLabel="like button" onPress={onLike} style={styles.clap}>
        <ClapIcon
          color={isLiked ? config.colors.tangerine : config.colors.white}
          height={CLAP_SIZE}
          width={CLAP_SIZE}
        />
      </AnimatedButton>
      <Pressable
        accessibilityLabel="like count"
        accessibilityRole="button"
        aria-valuetext={String(likesCount)}
        onPress={openLikes}
        style={styles.count}
      >
        <CustomText style={styles.number}>{likesCount}</CustomText>
      </Pressable>
    </View>
  );
}

/** Enlarges the pressable area around the icon. Negative margins keep it from taking up space. */
const touchMargin = (44 - CLAP_SIZE) / 2;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  clap: { padding: touchMargin, margin: -touchMargin, marginRight: 0, paddingRight: 0 },
  count: { minWidth: 44, minHeight: 44, justifyContent: 'center', marginVertical: -touchMargin, paddingHorizontal: 4 },
  number: { fontFamily: FONTS.Montserrat[600] },
});
