/*
 * Draws a pressable row with a title, an optional subtitle and an optional chevron, closed by a
 * horizontal line.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { CustomTouchableHighlight } from '@/components/CustomTouchableHighlight';
import { HorizontalLine } from '@/components/HorizontalLine';
import { ChevronRightIcon } from '@/components/icons/ChevronRightIcon';

interface Props {
  title: string;
  /**
   * An empty string counts as no subtitle, so no empty text is rendered below the title.
   */
  subtitle?: string;
  /** Makes the subtitle bold; `isLink` has no effect then. */
  isBold?: boolean;
  /** Gives the subtitle the look of a link. */
  isLink?: boolean;
  /** Without a colour, there is no chevron. */
  chevronColor?: string;
  /**
   * Without it the row still has the role of a button, but a press has no effect.
   */
  handlePress?: () => void;
}

const nothing = () => {};

/** A row that opens something, with a line below it. */
export function ChevronButton({ title, subtitle, isBold, isLink, chevronColor, handlePress = nothing }: Props) {
  // The three styles replace each other and are not combined, so each one carries its own size,
  // line height and colour.
  const subtitleStyle = isBold ? styles.bold : isLink ? styles.link : styles.plain;
  return (
    <CustomTouchableHighlight accessibilityRole="button" onPress={handlePress}>
      <View>
        <View style={styles.row}>
          <View style={styles.words}>
            <CustomText style={styles.title}>{title}</CustomText>
            {Boolean(subtitle) && <CustomText style={subtitleStyle}>{subtitle}</CustomText>}
          </View>
          {chevronColor && <ChevronRightIcon color={chevronColor} height={18} width={18} />}
        </View>
        <View aria-hidden>
          <HorizontalLine style={styles.line} />
        </View>
      </View>
    </CustomTouchableHighlight>
  );
}

/**
 * A title of one line needs 20 + 2 × 8 = 36, so `minHeight` lifts the row to 48. With a plain
 * subtitle it needs 20 + 18 + 16 = 54 and grows. `words` takes the width that is left over, which
 * keeps the chevron at the right edge.
 */
const styles = StyleSheet.create({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 8 },
  words: { flex: 1 },
  title: { fontFamily: FONTS.Montserrat[600], fontSize: 14, lineHeight: 20, color: COLORS.liquorice.p100 },
  bold: { fontFamily: FONTS.Montserrat[600], fontSize: 14, lineHeight: 20, color: COLORS.liquorice.p50 },
  link: { fontSize: 12, lineHeight: 18, color: COLORS.ocean.p100 },
  plain: { fontSize: 12, lineHeight: 18, color: COLORS.liquorice.p100 },
  line: { marginVertical: 0 },
});
