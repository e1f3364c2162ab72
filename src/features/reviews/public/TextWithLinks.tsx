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
import { screenName, useCardPlace } from './cardPlace';

interface Props {
  text?: string;
  /** The members, brands and hashtags that the writer chose. */
  taggedEntities?: TaggedEntity[];
  /** Whose text it is. */
  entityId?: string;
}

const noEntities: TaggedEntity[] = [];

/** Where it is worth knowing that somebody reads on. */
const watchedScreens = ['personalisedFeed', 'feed', 'profile', 'hashtags'];

/** What somebody wrote, with all that leads somewhere. The rest of a long text comes with a press anywhere on it. */
export const TextWithLinks = memo(function TextWithLinks({
  text = '',
  taggedEntities = noEntities,
  entityId = '',
}: Props) {
  const { screen } = useCardPlace();
  const pieces = parseText(text, taggedEntities);
  const beginning = cutText(pieces);
  const fits = beginning === pieces;
  const [isWhole, setIsWhole] = useRecordState(entityId || text, false);
  // Whoever has seen all of a text sees all of its translation.
  if (fits && !isWhole) setIsWhole(true);
  const isTruncated = !fits && !isWhole;

  const showMore = () => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setIsWhole(true);
    // There may be a link now where "more" was, and the next press is for what the text lies on.
    purposeChanged();
    if (!watchedScreens.includes(screen)) return;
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
