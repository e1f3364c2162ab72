/*
 * Draws the top of an article: the title, and below it a row with the author and the date. An
 * author without a username and a missing date are left out, and the title stands alone if both
 * are. A press on the author hands the user to `navigateToUser` together with the analytics data,
 * which this component puts together but does not send itself.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { formatArticleDate } from '@/app/utils/format';
import { Avatar } from '@/components/Avatar';
import { CustomText } from '@/components/CustomText';
import { navigateToUser } from '@/features/people/public/navigateToUser';
import { entities, screens } from '@/tracking/vocabulary';

import type { ShownArticle } from './useArticle';

const screen = screens.article;

/** The title, author and date of an article. */
export function ArticleHead({ article }: { article: ShownArticle }) {
  const { _id, title, author, postDate } = article;

  const handleNavigateToUser = () => {
    // Tells analytics from which article the profile was opened; `user_id` beside it is the
    // author's.
    const about = { entity_type: entities.article, entity_id: _id };
    const data = { screen_name: screen, user_id: author?._id, username: author?.username, ...about };
    void navigateToUser({ type: 'push', user: author, screen, data });
  };

  return (
    <>
      <CustomText accessibilityRole="header" style={styles.title}>
        {title}
      </CustomText>
      <View style={styles.row}>
        {author?.username && (
          <Pressable accessibilityRole="button" onPress={handleNavigateToUser} style={styles.author}>
            <Avatar user={author} w={36} />
            <CustomText style={styles.name}>{author.username}</CustomText>
          </Pressable>
        )}
        {postDate && <CustomText style={styles.date}>{formatArticleDate(postDate)}</CustomText>}
      </View>
    </>
  );
}

/**
 * The row wraps, so the date can move below the author when both do not fit on one line.
 * `flexShrink` on `author` and `name`, with `minWidth: 0`, lets a long username give way instead
 * of pushing past the edge.
 */
const styles = StyleSheet.create({
  title: { fontFamily: FONTS.Montserrat[600], fontSize: 28, lineHeight: 35 },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 16,
    marginTop: 12,
    marginBottom: 20,
  },
  author: { minHeight: 44, flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { flexShrink: 1, minWidth: 0, fontFamily: FONTS.Montserrat[600] },
  date: { lineHeight: 20, color: COLORS.liquorice.p70 },
});
