/*
 * Shows the post's author, its stars where the type has them, and its text with a translate button
 * if the text is foreign. It provides its own card context, because it is the list's header and so
 * lies outside the contexts that wrap the single comments.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CardContextProvider } from '@/features/reviews/public/cardContext';
import { Overall } from '@/features/reviews/public/Overall';
import { TextWithLinks } from '@/features/reviews/public/TextWithLinks';
import type { ReviewEntry } from '@/state/reviews/all';
import { entities, screens } from '@/tracking/vocabulary';

import { TextWithAvatar } from './public/TextWithAvatar';
import { TranslatableText } from './TranslatableText';

/**
 * Posts of these types are shown without a score.
 */
const withoutStars = ['general', 'sales', 'restaurant'];

/** The text of the post, above the comments on it. */
export function ReviewText({ review }: { review: ReviewEntry & { _id: string } }) {
  // A post without a type gets an empty one, which is not in `withoutStars`, so its stars are
  // shown. A missing text becomes an empty string, since the translation needs a string.
  const { _id, type = '', user, overall, text = '', languages, taggedEntities } = review;
  return (
    <CardContextProvider screen={screens.comments}>
      <View style={styles.block}>
        {/* To analytics, the text is one more comment. */}
        <TextWithAvatar entityId={_id} entityType={entities.comment} user={user}>
          {!withoutStars.includes(type) && (
            <View style={styles.stars}>
              <Overall score={overall} />
            </View>
          )}
          <TranslatableText style={styles.translate} item={{ _id, text, languages }}>
            {(shownText, translateButton) => (
              <>
                <TextWithLinks entityId={_id} taggedEntities={taggedEntities} text={shownText} />
                {translateButton}
              </>
            )}
          </TranslatableText>
        </TextWithAvatar>
      </View>
    </CardContextProvider>
  );
}

/**
 * The hairline at the bottom separates the post from the comments that follow it.
 */
const styles = StyleSheet.create({
  block: {
    paddingHorizontal: 16,
    paddingTop: 12,
    borderBottomColor: COLORS.liquorice.p40,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  stars: { paddingVertical: 4 },
  translate: { paddingTop: 8, fontFamily: FONTS.Montserrat[600], fontSize: 12, color: COLORS.liquorice.p70 },
});
