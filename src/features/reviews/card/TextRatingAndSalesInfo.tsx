/*
 * Draws the stars, the footprint and the words of a post, with the sale details around the words
 * of a listing. The main component picks one of two variants: the original words as they are, or
 * words with a button that switches between original and translation. Both end in `ShownWords`,
 * which receives the finished strings and need not know where they came from. The quantity and its
 * setter travel through all of them untouched.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { ListingQuantity } from '@/features/marketplace/public/ListingQuantity';
import { SalesPostInfo } from '@/features/marketplace/public/SalesPostInfo';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector } from '@/state/hooks';

import { CarbonFootprint } from '../public/CarbonFootprint';
import { Overall } from '../public/Overall';
import { TextWithLinks } from '../public/TextWithLinks';
import { TranslateButton } from '../public/translation/TranslateButton';
import { isForeign, useTranslationService } from '../public/translation/useTranslationService';
import type { CardReview } from './cardReview';

interface ListingProps {
  /** How many pieces of a listing the viewer wants to buy. */
  quantity: number;
  setQuantity: (quantity: number) => void;
}

interface Props extends ListingProps {
  review: CardReview;
  openRatings: () => void;
}

/** The stars of a review, what a listing offers, and the author's words. */
export function TextRatingAndSalesInfo({ review, openRatings, ...listing }: Props) {
  const { type, overall, product, languages, text, sales } = review;
  const language = useAppSelector(selectDeviceLanguage);
  // A title alone is enough: a listing may have no text but still something to translate.
  const hasWords = Boolean(text || sales?.title);
  // Choosing between two components, rather than testing inside one, keeps the translation hooks
  // out of posts that need none. A change of device language can swap the variant, which mounts it
  // anew.
  const Words = hasWords && isForeign(languages, language) ? TranslatableWords : OriginalWords;
  return (
    <View style={styles.block}>
      {(type === 'dish' || type === 'product') && (
        <View style={styles.ratings}>
          <Pressable accessibilityRole="button" hitSlop={12} onPress={openRatings}>
            <Overall score={overall} />
          </Pressable>
          <CarbonFootprint impact={product?.impact} type={type} />
        </View>
      )}
      <Words review={review} {...listing} />
    </View>
  );
}

/**
 * The words need everything but the way to the ratings, which belongs to the stars above them.
 */
type WordsProps = Omit<Props, 'openRatings'>;

const OriginalWords = ({ review, ...listing }: WordsProps) => (
  <ShownWords review={review} text={review.text ?? ''} title={review.sales?.title ?? ''} {...listing} />
);

/** The title and text of a listing are translated together. */
function TranslatableWords({ review, ...listing }: WordsProps) {
  const { _id: itemId, type = '', languages, sales } = review;
  const isListing = type === 'sales';
  // Both hooks run for each type, as hooks may not be conditional. Outside listings the title is
  // normally empty, and `translate` leaves it alone.
  const text = useTranslationService({ text: review.text ?? '', languages, itemId, type });
  const title = useTranslationService({ text: sales?.title ?? '', languages, itemId, type });

  // If neither is translated, one press switches both. If only the text is, a press takes the text
  // back and leaves the title, so both show the original again.
  const translate = () => {
    text.translate();
    // Each call switches to the translation or back. If the two differ, only the text switches, so that they match.
    if (isListing && title.showTranslatedText === text.showTranslatedText) title.translate();
  };
  // The button follows the text's state but shows loading while either request runs.
  return (
    <>
      <ShownWords review={review} text={text.shownText} title={title.shownText} {...listing} />
      <TranslateButton
        isLoading={text.isLoading || title.isLoading}
        onTranslate={translate}
        showTranslatedText={text.showTranslatedText}
        style={styles.translate}
      />
    </>
  );
}

/**
 * Both strings are ready to show. An empty one stands for missing words, so no null reaches the
 * drawing code.
 */
interface ShownProps extends WordsProps {
  text: string;
  title: string;
}

/**
 * An empty text draws nothing, which keeps the `gap` of the block from leaving a blank line. The
 * title is used for listings only.
 */
function ShownWords({ review, text, title, ...listing }: ShownProps) {
  const { _id, type, taggedEntities } = review;
  const isListing = type === 'sales';
  return (
    <>
      {isListing && <SalesPostInfo listing={review} title={title} />}
      {text !== '' && <TextWithLinks entityId={_id} taggedEntities={taggedEntities} text={text} />}
      {isListing && <ListingQuantity listing={review} {...listing} />}
    </>
  );
}

const styles = StyleSheet.create({
  block: { gap: 8, paddingHorizontal: 16 },
  ratings: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  translate: { fontSize: 13, lineHeight: 20 },
});
