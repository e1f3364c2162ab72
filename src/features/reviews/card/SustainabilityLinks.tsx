/*
 * Writes the labels as one running text, such as "#a, #b", in which each label is a link of its
 * own. A press records the hashtag with the post it was found on and then opens the screen for
 * that tag.
 */
import { Fragment } from 'react';
import { StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { sendEvent } from '@/tracking/analytics';
import { entityType } from '@/tracking/entityType';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { cardEventData, useCardContext } from '../public/cardContext';
import type { CardReview } from './cardReview';

/** The sustainability labels of a post, as links to their hashtags. */
export function SustainabilityLinks({ review }: { review: CardReview }) {
  // A post without labels gives an empty text instead of failing in `map`.
  const { _id, sustainabilityLabels = [] } = review;
  const navigation = useAppNavigation();
  const cardContext = useCardContext();

  const openHashtag = (tag: string) => {
    const { screen } = cardContext;
    // Not awaited, so the navigation below does not wait for tracking. `screen_name` is left out
    // altogether when there is no screen.
    void sendEvent({
      event: EVENT_NAMES.hashtag.tapHashtag,
      data: {
        ...(screen && { screen_name: screen }),
        entity_type: entityType(review),
        entity_id: _id,
        hashtag: tag,
        ...cardEventData(cardContext),
      },
    });
    navigation.push('Tags', { tag, previousScreen: screen });
  };

  // Nesting the links in one text lets them wrap like words. The index serves as key because
  // labels are plain strings and could repeat.
  return (
    <CustomText style={styles.labels}>
      {sustainabilityLabels.map((label, index) => (
        <Fragment key={index}>
          {index > 0 && ', '}
          <CustomText accessibilityRole="link" onPress={() => openHashtag(label)} style={styles.label}>
            {`#${label}`}
          </CustomText>
        </Fragment>
      ))}
    </CustomText>
  );
}

const styles = StyleSheet.create({
  // Enough space between the lines to hit the right label.
  labels: { marginBottom: 14, lineHeight: 24 },
  label: { color: COLORS.ocean.p100 },
});
