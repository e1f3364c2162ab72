import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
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

/** All that was said about a post or article: the oldest first, and each comment with its answers. */
export function CommentsContainer({ type, item }: Props) {
  const { _id, comments = noComments } = item;
  const draw = (comment: CommentRecord) =>
    type === 'review' ? (
      <CommentCard comment={comment} entityType={entityType(item)} key={comment._id} reviewID={_id} />
    ) : (
      <ArticleComment articleId={_id} comment={comment} key={comment._id} />
    );
  return threadsOf(oldestFirst(comments)).map(({ comment, replies }) => (
    <View accessibilityLabel={`comment ${comment._id}`} key={comment._id} style={styles.thread}>
      {draw(comment)}
      {replies.length > 0 && <View style={styles.replies}>{replies.map(draw)}</View>}
    </View>
  ));
}

const styles = StyleSheet.create({
  thread: { backgroundColor: COLORS.white },
  replies: { paddingLeft: 20 },
});
