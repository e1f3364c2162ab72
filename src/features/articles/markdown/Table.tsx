import { ScrollView, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';

import type { MarkdownElement } from './readMarkdown';
import { MARGIN, textStyles } from './textStyles';
import { InlineElements } from './InlineElements';

const LETTER_WIDTH = 8;
const CELL_PADDING = 16;
/** The most letters in a line: longer texts wrap. */
const MAX_LETTERS = 16;

const wordsIn = ({ text, children }: MarkdownElement): string => text + children.map(wordsIn).join('');

/** The width of a text in letters. A Chinese or Japanese character is as wide as two. */
const lengthOf = (text: string) => text.replace(/[\u2e80-\u{1ffff}]/gu, 'xx').length;

/** Wide enough that no word breaks, even where a browser enlarges the letters by half. */
function widthOf(cells: string[]): number {
  const words = cells.flatMap((cell) => cell.split(/\s/));
  const longestWord = Math.min(MAX_LETTERS, Math.max(...words.map(lengthOf)));
  const longestCell = Math.min(MAX_LETTERS, Math.max(...cells.map(lengthOf)));
  return Math.max(longestCell + 1, longestWord * 1.5) * LETTER_WIDTH + CELL_PADDING;
}

/** As wide as its words need. A table that is wider than the screen scrolls sideways. */
export function Table({ element }: { element: MarkdownElement }) {
  const rows = element.children.flatMap(({ children }) => children);
  const [head] = rows;
  const widths = head?.children.map((_, column) => widthOf(rows.map(({ children: cells }) => wordsIn(cells[column]!))));
  if (!widths) return null;
  return (
    <ScrollView contentContainerStyle={styles.room} horizontal style={styles.window}>
      <View role="table" style={styles.table}>
        {rows.map((row, index) => (
          <View key={index} role="row" style={[styles.row, row === head && styles.head]}>
            {row.children.map(({ align, children }, column) => {
              const width = widths[column];
              const textStyle = [textStyles.body, styles.words, row === head && styles.name, { textAlign: align }];
              return (
                <View
                  key={column}
                  role={row === head ? 'columnheader' : 'cell'}
                  style={[styles.cell, { width, flexGrow: width }]}
                >
                  <CustomText style={textStyle}>
                    <InlineElements elements={children} style={textStyle} />
                  </CustomText>
                </View>
              );
            })}
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // Reaches the edge of the screen, to show that there is more to scroll to.
  window: { marginRight: -MARGIN },
  room: { flexGrow: 1, paddingRight: MARGIN },
  table: { flexGrow: 1 },
  row: { flexDirection: 'row', borderBottomWidth: 1, borderBottomColor: COLORS.liquorice.p40 },
  head: { borderBottomColor: COLORS.liquorice.p100 },
  cell: { paddingVertical: 10, paddingRight: CELL_PADDING },
  words: { lineHeight: 20 },
  name: { fontFamily: FONTS.Montserrat[600] },
});
