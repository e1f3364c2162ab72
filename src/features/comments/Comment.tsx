/*
 * Draws one row of the comment list: author, text, and a line of small actions below it.
 * `TranslatableText` decides which text is shown and hands it to the render function together with
 * the translate button, so that both can be placed in different parts of the row. Replying is left
 * to the parent through `startReply`, while a clap is dispatched from here.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { TimeAgo } from '@/components/TimeAgo';
import { useCardContext } from '@/features/reviews/public/cardContext';
import { useTranslation } from '@/i18n/i18n';
import type { CommentTarget } from '@/services/comments/unsent';
import { useAppDispatch } from '@/state/hooks';
import type { CommentRecord } from '@/state/records/review';
import { entities } from '@/tracking/vocabulary';

import { ClapButton } from './ClapButton';
import { CommentText } from './CommentText';
import { NumberOfLikes } from './NumberOfLikes';
import { DeleteCommentButton } from './public/DeleteCommentButton';
import { TextWithAvatar } from './public/TextWithAvatar';
import { toggleCommentLike } from './toggleCommentLike';
import { TranslatableText } from './TranslatableText';
import { useBusiness } from './useBusiness';

interface Props {
  comment: CommentRecord;
  target: CommentTarget;
  /**
   * Gives the row a tinted background, so that the viewer sees which comment their text will
   * answer.
   */
  isBeingAnswered: boolean;
  startReply: (comment: CommentRecord) => void;
  /** The screen from which the comments were opened. */
  sourceScreen?: string;
}

/** One comment or reply on the screen of all comments. */
export const Comment = memo(function Comment({ comment, target, isBeingAnswered, startReply, sourceScreen }: Props) {
  const { t } = useTranslation('app');
  const dispatch = useAppDispatch();
  const cardContext = useCardContext();
  // Spread into `TextWithAvatar` before the other props, so the ids, entity type and user given
  // explicitly win over fields of the same name.
  const business = useBusiness(comment);
  const { _id, user, responseTo, createdAt } = comment;
  const { type, itemId } = target;
  // Claps and their number appear only on reviews. Comments on an article keep the time, reply,
  // delete and translate parts.
  const isOnReview = type === 'review';

  // `itemId` is the id of the commented item, not of the comment, which goes in as `commentID`.
  // Only the clap button calls this, so `type` is `review` whenever it runs.
  const likeComment = () =>
    dispatch(
      toggleCommentLike({ commentID: _id, reviewID: itemId, entityType: type, cardContext, openedFrom: sourceScreen }),
    );

  // Later styles win. The tint of an answered comment must come after `row`, or the white
  // background would hide it. A reply gets 36 points on the left and keeps 16 on the right,
  // because `paddingLeft` overrides only one side of `paddingHorizontal`.
  return (
    <View style={[styles.row, Boolean(responseTo) && styles.reply, isBeingAnswered && styles.answered]}>
      <TextWithAvatar {...business} entityId={_id} entityType={entities.comment} isCommenterUser user={user}>
        <TranslatableText item={comment} style={styles.info}>
          {(text, translateButton) => (
            <>
              <View style={styles.line}>
                <View style={styles.words}>
                  <CommentText comment={comment} text={text} />
                </View>
                {isOnReview && <ClapButton comment={comment} onPress={likeComment} size={24} />}
              </View>
              <View style={styles.infos}>
                {createdAt && <TimeAgo date={createdAt} style={styles.info} />}
                {isOnReview && <NumberOfLikes comment={comment} style={styles.info} />}
                <Pressable accessibilityRole="button" hitSlop={12} onPress={() => startReply(comment)}>
                  <CustomText style={styles.info}>{t('reply')}</CustomText>
                </Pressable>
                <DeleteCommentButton comment={comment} style={styles.info} />
                {translateButton}
              </View>
            </>
          )}
        </TranslatableText>
      </TextWithAvatar>
    </View>
  );
});

/**
 * `words` takes the width that the clap button leaves, and `minWidth: 0` lets long text shrink
 * instead of pushing the button out. `infos` wraps, as translated labels may not fit on one line.
 */
const styles = StyleSheet.create({
  row: { paddingHorizontal: 16, paddingTop: 12, backgroundColor: COLORS.white },
  reply: { paddingLeft: 36 },
  answered: { backgroundColor: COLORS.liquorice.p20 },
  line: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, minWidth: 0 },
  infos: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
  info: { paddingVertical: 4, fontFamily: FONTS.Montserrat[600], fontSize: 12, color: COLORS.liquorice.p70 },
});
