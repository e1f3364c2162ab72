import { Pressable, type StyleProp, type TextStyle } from 'react-native';

import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import { dialogs } from '@/platform/dialogs';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { CommentRecord } from '@/state/records/review';
import { selectIsViewer } from '@/state/users/selectors';
import { useFeatureFlag } from '@/tracking/useFeatureFlag';

import { deleteComment } from '../deleteComment';

interface Props {
  comment: CommentRecord;
  style?: StyleProp<TextStyle>;
}

/** Shown below the viewer's own comments on a post. */
export function DeleteCommentButton({ comment, style }: Props) {
  const { _id, user, review, status } = comment;
  const isOwn = useAppSelector((state) => selectIsViewer(state, user?._id));
  if (!isOwn || !review || status === 'deleted') return null;
  return <DeleteButton commentID={_id} reviewID={review} style={style} />;
}

interface ButtonProps extends Pick<Props, 'style'> {
  commentID: string;
  reviewID: string;
}

function DeleteButton({ commentID, reviewID, style }: ButtonProps) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const [canDelete] = useFeatureFlag('delete-comment');
  if (!canDelete) return null;

  const handleDeleteComment = () =>
    dialogs.alert(t('comments.deleteComment'), t('comments.areYouSureYouWantToDeleteThisComment'), [
      {
        text: t('app.yes'),
        style: 'destructive',
        onPress: () => void dispatch(deleteComment({ commentID, reviewID })),
      },
      { text: t('app.cancel'), style: 'cancel' },
    ]);
  return (
    <Pressable accessibilityLabel="commentButton" accessibilityRole="button" hitSlop={12} onPress={handleDeleteComment}>
      <CustomText style={style}>{t('app.delete')}</CustomText>
    </Pressable>
  );
}
