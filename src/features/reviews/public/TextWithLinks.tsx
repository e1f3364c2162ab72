import { memo } from 'react';
import { LayoutAnimation, StyleSheet } from 'react-native';

import { CustomText } from '@/components/CustomText';
import { useRecordState } from '@/components/longList/useRecordState';
import { purposeChanged } from '@/platform/latePress';
import type { TaggedEntity } from '@/state/records/review';
import { processSignal, SignalType } from '@/tracking/signals';
import { entities } from '@/tracking/vocabulary';

import { cutText } from '../text/cutText';
import { MoreButton } from '../text/MoreButton';
import { parseText } from '../text/parseText';
import { Pieces } from '../text/Pieces';
import { screenName, useCardContext } from './cardContext';

interface Props {
  text?: string;
  /** The members, brands and hashtags that the writer chose. */
  taggedEntities?: TaggedEntity[];
  /** The id of the record with this text. */
  entityId?: string;
  isComment?: boolean;
}

const noEntities: TaggedEntity[] = [];

/** The screens on which a press on "more" in a post sends a signal. */
const watchedScreens = ['personalisedFeed', 'feed', 'profile', 'hashtags'];

/** A text with its links and mentions. A long one is cut, and a press anywhere on it shows the rest. */
export const TextWithLinks = memo(function TextWithLinks({
  text = '',
  taggedEntities = noEntities,
  entityId = '',
  isComment = false,
}: Props) {
  const { screen } = useCardContext();
  const pieces = parseText(text, taggedEntities);
  const beginning = cutText(pieces);
  const fits = beginning === pieces;
  const [isWhole, setIsWhole] = useRecordState(entityId || text, false);
  // A text that was shown whole stays whole, even when a longer translation replaces it.
  if (fits && !isWhole) setIsWhole(true);
  const isTruncated = !fits && !isWhole;

  const showMore = () => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setIsWhole(true);
    // A second quick press must not open a link that is now where "more" was, nor press what is below the text.
    purposeChanged();
    if (isComment || !watchedScreens.includes(screen)) return;
    processSignal(SignalType.pressFeedReviewSeeMore, {
      screen: screenName(screen),
      entityType: entities.review,
      entityId,
    });
  };

  return (
    <CustomText onPress={isTruncated ? showMore : undefined} selectable style={styles.text} testID="response-text">
      <Pieces pieces={isTruncated ? beginning : pieces} />
      {isTruncated && ' '}
      {isTruncated && <MoreButton showMore={showMore} />}
    </CustomText>
  );
});

const styles = StyleSheet.create({ text: { fontSize: 14, lineHeight: 20 } });
