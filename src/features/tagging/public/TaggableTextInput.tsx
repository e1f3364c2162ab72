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
  /** Hears of every change; as long as it tells a keyword, the screen leaves the room to the suggestions. */
  onChange: (report: TextReport) => void;
  /** Also the title above the field. */
  placeholder?: string;
  /** The text to begin with: the annotated one, or else the plain one. Both are read only once. */
  taggedText?: string;
  normalText?: string;
  /** What stands out in the text as a link. */
  links?: readonly string[];
  minimumCharacters?: number;
  style?: StyleProp<ViewStyle>;
  /** Stands above the field while nobody is being mentioned, like the preview of a link. */
  children?: ReactNode;
}

const PAUSE = 100;
const noLinks: string[] = [];

/**
 * The text of a review or post, in which members, brands and hashtags can be mentioned. It stands at the bottom of its
 * screen, which keeps it above the keyboard.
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
          <Suggestions id={field.offers} keyword={keyword} onSelect={select} suggestions={suggestions} />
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
            minHeight={keyword ? LEAST_HEIGHT : HEIGHT}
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
const LEAST_HEIGHT = 56;

const styles = StyleSheet.create({
  room: { flex: 1 },
  // Above the keyboard of a small phone there is no room for both: the field yields.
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
