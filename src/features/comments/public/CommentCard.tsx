import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { VerifiedIcon } from '@/components/icons/VerifiedIcon';
import { navigateToUser } from '@/features/people/public/navigateToUser';
import { cardEventData, screenName, useCardContext } from '@/features/reviews/public/cardContext';
import { useTranslation } from '@/i18n/i18n';
import { useAppDispatch } from '@/state/hooks';
import type { CommentRecord } from '@/state/records/review';

import { ClapButton } from '../ClapButton';
import { CommentText } from '../CommentText';
import { NumberOfLikes } from '../NumberOfLikes';
import { openBusiness } from '../openBusiness';
import { openComments } from '../openComments';
import { toggleCommentLike } from '../toggleCommentLike';
import { TranslatableText } from '../TranslatableText';
import { useBusiness } from '../useBusiness';
import { DeleteCommentButton } from './DeleteCommentButton';

interface Props {
  comment: CommentRecord;
  reviewID: string;
  /** What analytics calls the review: a review, post or listing. */
  entityType: string;
}

const MARK = 12;

/** The name of the author, in front of the text; a press opens their page. */
function AuthorName({ comment }: Pick<Props, 'comment'>) {
  const { t } = useTranslation('app');
  const cardContext = useCardContext();
  const { user } = comment;
  const { restaurant, brand } = useBusiness(comment);
  const business = restaurant ?? brand;
  const name = business ? business.name : user?.username;
  if (!name) return <CustomText style={styles.name}>{t('userNotFound')}</CustomText>;

  const openAuthor = () => {
    const { screen } = cardContext;
    const data = { screen: screenName(screen), user_id: user?._id, ...cardEventData(cardContext) };
    if (business) openBusiness({ restaurant, brand }, screen, cardEventData(cardContext));
    else void navigateToUser({ type: 'push', user, screen, data });
  };
  return (
    <>
      <CustomText accessibilityRole="link" onPress={openAuthor} style={styles.name}>
        {name}
      </CustomText>
      {business && ' '}
      {business && <VerifiedIcon color={COLORS.ocean.p100} height={MARK} style={styles.mark} width={MARK} />}
    </>
  );
}

/**
 * One comment or reply below a post, in as few lines as possible. Memoized, so that only the comment that changes is
 * drawn again.
 */
export const CommentCard = memo(function CommentCard({ comment, reviewID, entityType }: Props) {
  const { t } = useTranslation('app');
  const dispatch = useAppDispatch();
  const cardContext = useCardContext();

  const like = () => dispatch(toggleCommentLike({ commentID: comment._id, reviewID, entityType, cardContext }));
  const reply = () => openComments({ type: 'review', itemId: reviewID }, cardContext, comment);

  return (
    <TranslatableText item={comment} style={styles.link}>
      {(text, translateButton) => (
        <View style={styles.card}>
          <View style={styles.line}>
            <CustomText style={styles.words}>
              <AuthorName comment={comment} /> <CommentText comment={comment} text={text} />
            </CustomText>
            <ClapButton comment={comment} onPress={like} size={20} />
          </View>
          <View style={styles.links}>
            <NumberOfLikes comment={comment} style={styles.link} />
            <Pressable accessibilityRole="button" hitSlop={12} onPress={reply}>
              <CustomText style={styles.link}>{t('reply')}</CustomText>
            </Pressable>
            <DeleteCommentButton comment={comment} style={styles.link} />
            {translateButton}
          </View>
        </View>
      )}
    </TranslatableText>
  );
});

const styles = StyleSheet.create({
  card: { paddingTop: 8 },
  line: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, minWidth: 0, lineHeight: 20 },
  name: { fontFamily: FONTS.Montserrat[600] },
  // Phones need to know the size of a view inside a text.
  mark: { width: MARK, height: MARK },
  links: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 },
  link: { paddingVertical: 4, fontFamily: FONTS.Montserrat[600], fontSize: 12, color: COLORS.liquorice.p70 },
});
