/*
 * Draws the strip below a post: the like button on the left, and on the right the age, the share
 * menu and, on posts that are not the viewer's own, the menu to hide or report. A like goes back
 * to the caller through `onLike`, while the two sheets work from the review by themselves.
 */
import { StyleSheet, View } from 'react-native';

import { TimeAgo } from '@/components/TimeAgo';
import { useAppSelector } from '@/state/hooks';
import { selectIsViewer } from '@/state/users/selectors';

import { LikeButton } from '../public/LikeButton';
import type { CardReview } from './cardReview';
import { ReportBottomSheet } from './ReportBottomSheet';
import { ShareBottomSheet } from './ShareBottomSheet';

interface Props {
  review: CardReview;
  onLike: () => void;
}

/** The row below a post: its likes, its age, and what else can be done with it. */
export function CardActions({ review, onLike }: Props) {
  const { createdAt, user } = review;
  // A post may lack its author. The id is then undefined, and such a post must not pass as the
  // viewer's own, or it would lose its report menu.
  const isOwn = useAppSelector((state) => selectIsViewer(state, user?._id));
  return (
    <View style={styles.row}>
      <LikeButton onLike={onLike} review={review} />
      <View style={styles.right}>
        {createdAt && <TimeAgo date={createdAt} style={styles.date} />}
        <ShareBottomSheet review={review} />
        {!isOwn && <ReportBottomSheet review={review} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  right: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: 12 },
  date: { flexShrink: 1, fontSize: 12, textAlign: 'right' },
});
