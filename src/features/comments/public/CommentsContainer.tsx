import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { ErrorBoundary } from '@/components/errors/ErrorBoundary';
import { useDrawnInSteps } from '@/components/longList/useDrawnInSteps';
import type { CommentRecord } from '@/state/records/review';
import { entityType } from '@/tracking/entityType';

import { ArticleComment } from '../ArticleComment';
import { oldestFirst, threadsOf } from '../threads';
import { CommentCard } from './CommentCard';

interface Props {
  type: 'review' | 'article';
  /** The post or article. */
  item: { _id: string; type?: string; comments?: CommentRecord[] };
}

const noComments: CommentRecord[] = [];

/** All comments on a post or article: the oldest first, each with its replies. */
export function CommentsContainer({ type, item }: Props) {
  const { _id, comments = noComments } = item;
  const threads = threadsOf(oldestFirst(comments));
  const count = useDrawnInSteps(_id, threads.length);
  // Keyed by index, so that a recycled row of a long list also reuses the comments of the previous post.
  const draw = (comment: CommentRecord, index: number) =>
    type === 'review' ? (
      <CommentCard comment={comment} entityType={entityType(item)} key={index} reviewID={_id} />
    ) : (
      <ErrorBoundary key={index} resetKey={comment._id} source="Comment">
        <ArticleComment articleId={_id} comment={comment} />
      </ErrorBoundary>
    );
  return threads.slice(0, count).map(({ comment, replies }, index) => (
    <View accessibilityLabel={`comment ${comment._id}`} key={index} style={styles.thread}>
      {draw(comment, 0)}
      {replies.length > 0 && <View style={styles.replies}>{replies.map(draw)}</View>}
    </View>
  ));
}

const styles = StyleSheet.create({
  thread: { backgroundColor: COLORS.white },
  replies: { paddingLeft: 20 },
});
