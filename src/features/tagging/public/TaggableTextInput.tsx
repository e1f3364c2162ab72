import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { useIsCramped } from '@/components/useIsCramped';

import { CharacterCountLabel } from '../CharacterCountLabel';
import { colouredPieces } from '../pieces';
import { Suggestions } from '../Suggestions';
import { TaggedField } from '../TaggedField';
import { useTagging } from '../useTagging';
import type { TextReport } from './taggedText';

interface Props {
  /** Called on every change. While there is a keyword, the screen has to make room for the suggestions. */
  onChange: (report: TextReport) => void;
  /** Also the title above the field. */
  placeholder?: string;
  /** The initial text with its markup. Later changes have no effect. */
  taggedText?: string;
  /** The initial text if there is none with markup. */
  normalText?: string;
  /** The links to be coloured in the text. */
  links?: readonly string[];
  minimumCharacters?: number;
  style?: StyleProp<ViewStyle>;
  /** Shown above the field, such as a link preview. Suggestions take its place. */
  children?: ReactNode;
}

const PAUSE = 100;
const noLinks: string[] = [];

/**
 * The text field of a review or post, in which members, brands and hashtags can be mentioned. Its screen has to place
 * it at the bottom and above the keyboard.
 */
export function TaggableTextInput({
  onChange,
  placeholder,
  taggedText,
  normalText,
  links = noLinks,
  minimumCharacters = 0,
  style,
  children,
}: Props) {
  const { field, lookup, parts, plainText, select, suggestions } = useTagging({
    taggedText,
    normalText,
    pause: PAUSE,
    onChange,
  });
  const { keyword } = lookup;
  const isCramped = useIsCramped();

  return (
    <View style={keyword ? styles.room : style}>
      {keyword ? (
        <View style={styles.suggestions}>
          <Suggestions id={field.suggestionsId} keyword={keyword} onSelect={select} suggestions={suggestions} />
        </View>
      ) : (
        children
      )}
      <View style={[styles.area, keyword !== '' && styles.yielding]}>
        {(keyword === '' || !isCramped) && (
          <CharacterCountLabel minimumCharacters={minimumCharacters} placeholder={placeholder} plainText={plainText} />
        )}
        <View style={[styles.box, keyword !== '' && styles.yielding]}>
          <TaggedField
            {...field}
            accessibilityLabel="add text"
            maxHeight={HEIGHT}
            minHeight={keyword ? MIN_HEIGHT : HEIGHT}
            pieces={colouredPieces(parts, links)}
            placeholder={placeholder}
            testID="taggable-text-input"
          />
        </View>
      </View>
    </View>
  );
}

const HEIGHT = 138;
/** Two lines. */
const MIN_HEIGHT = 56;

const styles = StyleSheet.create({
  room: { flex: 1 },
  // If there is not enough room above the keyboard, the suggestions keep this height, and the text field shrinks.
  suggestions: { flex: 1, minHeight: 112 },
  area: {
    padding: 16,
    paddingTop: 8,
    borderTopWidth: 1,
    borderTopColor: COLORS.liquorice.p40,
    backgroundColor: COLORS.white,
  },
  box: { height: HEIGHT + 2, borderWidth: 1, borderRadius: 8, borderColor: COLORS.liquorice.p40 },
  yielding: { flexShrink: 1 },
});
