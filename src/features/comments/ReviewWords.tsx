/*
 * Shows a post's author, score and text as a block above its comments. `TranslatedWords` receives
 * the id, text and languages, and gives back the text to show and a button, which are placed one
 * below the other.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CardPlaceProvider } from '@/features/reviews/public/cardPlace';
import { Overall } from '@/features/reviews/public/Overall';
import { TextWithLinks } from '@/features/reviews/public/TextWithLinks';
import type { ReviewEntry } from '@/state/reviews/all';
import { entities, screens } from '@/tracking/vocabulary';

import { TextWithAvatar } from './public/TextWithAvatar';
import { TranslatedWords } from './TranslatedWords';

/**
 * A score is left out for these types and shown for any other, including a post that has no type.
 */
const withoutStars = ['general', 'sales', 'restaurant'];

/** What the post says that is talked about, above what others say to it. */
export function ReviewWords({ review }: { review: ReviewEntry & { _id: string } }) {
  // The defaults cover only undefined fields; `overall`, `languages` and `taggedEntities` are
  // passed on even if they are missing.
  const { _id, type = '', user, overall, text = '', languages, taggedEntities } = review;
  // The provider wraps the whole block, so the avatar, links and translation inside it all share
  // one place and screen.
  return (
    <CardPlaceProvider index={-1} screen={screens.comments}>
      <View style={styles.block}>
        <TextWithAvatar entityId={_id} entityType={entities.comment} user={user}>
          {!withoutStars.includes(type) && <Overall score={overall} />}
          <TranslatedWords words={{ _id, text, languages }}>
            {(shownText, translateButton) => (
              <>
                <TextWithLinks entityId={_id} taggedEntities={taggedEntities} text={shownText} />
                {translateButton}
              </>
            )}
          </TranslatedWords>
        </TextWithAvatar>
      </View>
    </CardPlaceProvider>
  );
}

const styles = StyleSheet.create({
  block: {
    paddingHorizontal: 16,
    paddingTop: 12,
    borderBottomColor: COLORS.liquorice.p40,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
});
