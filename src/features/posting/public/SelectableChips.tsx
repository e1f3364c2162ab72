/*
 * Draws a wrapping row of checkbox chips and reports each press as a complete new selection. It
 * keeps no selection itself: a chip changes its look only once the parent passes the new array
 * back as `chosen`.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';

/**
 * Chips are told apart by their text, which is also their React key, so `chips` must not hold
 * duplicates.
 */
interface Props {
  chips: readonly string[];
  chosen: readonly string[];
  onChange: (chosen: string[]) => void;
  /** How many can be chosen. One more replaces the one that was chosen first. */
  max?: number;
  /** Returns the text on a chip. The default is its name. */
  captionOf?: (chip: string) => string;
}

/** Chips of which several can be chosen. */
export function SelectableChips({ chips, chosen, onChange, max = Infinity, captionOf = (chip) => chip }: Props) {
  const toggle = (chip: string) => {
    const others = chosen.filter((other) => other !== chip);
    // A shorter `others` means that the chip was chosen, so the press removes it. Otherwise it
    // goes to the end, and the oldest drop out: with a `max` of 3, pressing d after a, b, c gives
    // b, c, d. `max` must be at least 1, because slice(-0) keeps everything.
    onChange(others.length < chosen.length ? others : [...chosen, chip].slice(-max));
  };
  return (
    <View style={styles.chips}>
      {chips.map((chip) => {
        const isChosen = chosen.includes(chip);
        return (
          <Pressable
            accessibilityRole="checkbox"
            aria-checked={isChosen}
            key={chip}
            onPress={() => toggle(chip)}
            style={styles.touchable}
          >
            <View style={[styles.chip, isChosen && styles.chosenChip]}>
              <CustomText style={styles.caption}>{captionOf(chip)}</CustomText>
            </View>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  touchable: { minHeight: 44, justifyContent: 'center' },
  chip: {
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: COLORS.liquorice.p50,
    borderRadius: 16,
    backgroundColor: COLORS.white,
  },
  chosenChip: { borderColor: COLORS.tangerine.p100, backgroundColor: COLORS.tangerine.p25 },
  caption: { lineHeight: 20, color: COLORS.liquorice.p100 },
});
