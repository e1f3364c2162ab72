/*
 * Shows above a comment field who is being answered, with a button to cancel. The name is taken
 * from the comment: the brand's first, then the restaurant's, then the user name of its writer.
 * Empty names are skipped too, and if none is left the banner shows its opening words with an
 * empty name.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import { joinWords } from '@/i18n/joinWords';
import { referencedRecord } from '@/state/records/reference';
import type { CommentRecord } from '@/state/records/review';

/** The comment of a business has the name of that business, not the member's. */
const getReplyingToName = ({ brand, restaurant, user }: Partial<CommentRecord>) =>
  referencedRecord(brand)?.name || referencedRecord(restaurant)?.name || user?.username;

interface Props {
  /**
   * Partial, since any of the three sources of the name may be absent.
   */
  replyingTo: Partial<CommentRecord>;
  /**
   * Without it the button is still shown, but a press has no effect.
   */
  onReplyCancel?: () => void;
}

/** Says whose comment is being answered. */
export function ReplyBanner({ replyingTo, onReplyCancel }: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.banner}>
      <CustomText numberOfLines={2} style={styles.text}>
        {joinWords(t('review.comment.replyingTo'), getReplyingToName(replyingTo) ?? '')}
      </CustomText>
      <Pressable accessibilityRole="button" hitSlop={12} onPress={() => onReplyCancel?.()}>
        <CustomText style={[styles.text, styles.cancel]}>{t('app.cancel')}</CustomText>
      </Pressable>
    </View>
  );
}

/**
 * The text may shrink, so a long name wraps to at most two lines and leaves room for the button.
 */
const styles = StyleSheet.create({
  banner: { flexDirection: 'row', gap: 4, padding: 8, backgroundColor: COLORS.liquorice.p40 },
  text: { flexShrink: 1, minWidth: 0, fontFamily: FONTS.Montserrat[600], fontSize: 12 },
  cancel: { color: COLORS.strawberry.p100 },
});
