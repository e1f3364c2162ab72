import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { getValidLinks } from '@/app/utils/links';
import type { ColouredInputProps } from '@/platform/colouredInput.types';

import { colouredPieces } from '../pieces';
import { Suggestions } from '../Suggestions';
import { TaggedField } from '../TaggedField';
import { useTagging } from '../useTagging';
import type { TextReport } from './taggedText';

interface Props extends Pick<ColouredInputProps, 'accessibilityLabel' | 'placeholder' | 'testID'> {
  /** The text to begin with: the annotated one, or else the plain one. Both are read only once. */
  taggedText?: string;
  normalText?: string;
  onChange: (report: TextReport) => void;
  onLeave?: () => void;
  /** Somebody is being mentioned: the form brings the field into view, with what is offered above it. */
  onLookup: () => void;
}

const PAUSE = 100;

/** One field of a longer form, in which members, brands and hashtags can be mentioned. */
export function TaggableFormField({ taggedText, normalText, onChange, onLeave, onLookup, ...props }: Props) {
  const { field, lookup, parts, plainText, select, suggestions } = useTagging({
    taggedText,
    normalText,
    pause: PAUSE,
    onChange,
  });
  const { keyword } = lookup;

  const height = Math.min(useWindowDimensions().height * SHARE, MOST_OFFERED);
  const isTagging = keyword !== '';
  const tell = useEffectEvent(onLookup);
  useEffect(() => {
    if (isTagging) tell();
  }, [isTagging]);

  return (
    <View style={styles.frame}>
      {isTagging && (
        <View style={[styles.offers, { height }]}>
          <Suggestions id={field.offers} keyword={keyword} onSelect={select} suggestions={suggestions} />
        </View>
      )}
      <TaggedField
        {...props}
        {...field}
        maxHeight={isTagging ? LEAST_HEIGHT : MOST_HEIGHT}
        minHeight={isTagging ? LEAST_HEIGHT : HEIGHT}
        onLeave={() => {
          field.onLeave();
          onLeave?.();
        }}
        pieces={colouredPieces(parts, getValidLinks(plainText))}
      />
    </View>
  );
}

const HEIGHT = 130;
const MOST_HEIGHT = 150;
/** Two lines: above the keyboard of a small phone there is no room for more. */
const LEAST_HEIGHT = 56;

/** What suggestions take of the screen, up to two rows and the beginning of a third. */
const SHARE = 0.2;
const MOST_OFFERED = 152;

const styles = StyleSheet.create({
  frame: { borderColor: COLORS.liquorice.p50, borderRadius: 4, borderWidth: 1, overflow: 'hidden' },
  offers: { borderBottomColor: COLORS.liquorice.p40, borderBottomWidth: 1 },
});
