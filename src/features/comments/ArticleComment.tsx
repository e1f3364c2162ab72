/*
 * Shows one comment with its author's avatar and a reply button. There is no text field here: a
 * press hands the article, the card context and the comment to `openComments`, so the answer is
 * written elsewhere.
 */
import { memo } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { useCardContext } from '@/features/reviews/public/cardContext';
import { useTranslation } from '@/i18n/i18n';
import type { CommentRecord } from '@/state/records/review';

import { CommentText } from './CommentText';
import { openComments } from './openComments';
import { TextWithAvatar } from './public/TextWithAvatar';

interface Props {
  comment: CommentRecord;
  articleId: string;
}

/** A comment or reply below an article. */
export const ArticleComment = memo(function ArticleComment({ comment, articleId }: Props) {
  const { t } = useTranslation('app');
  const cardContext = useCardContext();
  // The comment goes along as the one to answer. The target's type is fixed to `article`, so this
  // component must not be used for comments on posts, whose ids would then be looked up as article
  // ids.
  const respondAndNavigateToComment = () => openComments({ type: 'article', itemId: articleId }, cardContext, comment);
  return (
    <TextWithAvatar user={comment.user}>
      <CommentText comment={comment} />
      <Pressable accessibilityRole="button" hitSlop={12} onPress={respondAndNavigateToComment} style={styles.reply}>
        <CustomText style={styles.link}>{t('reply')}</CustomText>
      </Pressable>
    </TextWithAvatar>
  );
});

const styles = StyleSheet.create({
  reply: { alignSelf: 'flex-start' },
  link: { paddingVertical: 4, fontFamily: FONTS.Montserrat[600], fontSize: 12, color: COLORS.liquorice.p70 },
});
