/*
 * Shows the count of claps as a button that opens the `LikedBy` screen with the ids in `likes`. It
 * renders nothing while nobody has clapped.
 */
import { Pressable, type StyleProp, type TextStyle } from 'react-native';

import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import { counted } from '@/i18n/joinWords';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import type { CommentRecord } from '@/state/records/review';
import { entities, screens } from '@/tracking/vocabulary';

interface Props {
  comment: CommentRecord;
  style?: StyleProp<TextStyle>;
}

/**
 * Stands in for a missing `likes`, so the length can be read without a check.
 */
const nobody: string[] = [];

/** How many members have clapped a comment; a press shows them. */
export function NumberOfLikes({ comment: { _id, likes = nobody }, style }: Props) {
  const { t } = useTranslation('app');
  const navigation = useAppNavigation();
  // This return must stay below the hooks, which have to run on every render. One like gives the
  // singular word, two or more the plural.
  if (likes.length === 0) return null;

  const goToLikedByScreen = () =>
    navigation.push('LikedBy', {
      users: likes,
      entityId: _id,
      entityType: entities.comment,
      screen: screens.commentLikedBy,
      previousScreen: screens.comments,
    });
  return (
    <Pressable accessibilityRole="button" hitSlop={12} onPress={goToLikedByScreen}>
      <CustomText style={style}>{counted(likes.length, t(likes.length === 1 ? 'like' : 'likes'))}</CustomText>
    </Pressable>
  );
}
