/*
 * Draws a tree of Markdown elements as React Native views. Blocks gives each element to Block,
 * which chooses by `type` how it is drawn; a type without a case draws nothing. Quotes and list
 * items pass their children back to Blocks, so blocks can be nested, while paragraphs and headings
 * pass theirs on as inline elements.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';

import { Paragraph } from './Paragraph';
import type { MarkdownElement } from './readMarkdown';
import { Table } from './Table';
import { textStyles } from './textStyles';
import { InlineElements } from './InlineElements';

/** Block elements: the parts of an article, of a quote, or of an item in a list. */
export const Blocks = ({ elements }: { elements: MarkdownElement[] }) =>
  elements.map((element, index) => <Block element={element} key={index} />);

/**
 * Memoised on the element object itself: a changed element has to arrive as a new object, because
 * one altered in place would not be drawn again.
 */
const Block = memo(function Block({ element }: { element: MarkdownElement }) {
  const { type, tag, text, children } = element;
  switch (type) {
    case 'paragraph':
      return <Paragraph elements={children} />;
    case 'heading': {
      // The cast only satisfies the type check: `tag` runs from h1 to h6, and each has a style.
      const headingStyle = textStyles[tag as 'h1'];
      return (
        <CustomText accessibilityRole="header" style={[headingStyle, styles.heading]}>
          <InlineElements elements={children} style={headingStyle} />
        </CustomText>
      );
    }
    case 'bullet_list':
    case 'ordered_list':
      return <List items={children} />;
    case 'blockquote':
      return (
        <View style={styles.quote}>
          <Blocks elements={children} />
        </View>
      );
    case 'table':
      return <Table element={element} />;
    case 'fence':
    case 'code_block':
      // The content of a code block ends with a line break, which would otherwise show as an empty
      // last line.
      return (
        <View style={styles.code}>
          <CustomText selectable style={textStyles.code}>
            {text.trimEnd()}
          </CustomText>
        </View>
      );
    case 'hr':
      return <View role="separator" style={styles.line} />;
    default:
      return null;
  }
});

function List({ items }: { items: MarkdownElement[] }) {
  // One paragraph that is not tight spaces out the whole list, so that its gaps stay even. Items
  // without paragraphs count as tight, and a nested list decides for itself.
  const isTight = items.every(({ children }) => children.every((child) => child.type !== 'paragraph' || child.isTight));
  // Lines up the texts behind the markers: 9 items give 14, 10 give 22. As a minimum, it still
  // lets a wider marker grow.
  const minWidth = items.length > 9 ? 22 : 14;
  return (
    <View role="list" style={isTight ? styles.tightList : styles.list}>
      {items.map(({ marker, children }, index) => (
        <View key={index} role="listitem" style={styles.item}>
          <CustomText style={[textStyles.body, styles.marker, { minWidth }]}>{marker}</CustomText>
          <View style={isTight ? styles.tightWords : styles.words}>
            <Blocks elements={children} />
          </View>
        </View>
      ))}
    </View>
  );
}

const words = { flex: 1, minWidth: 0 } as const;

const styles = StyleSheet.create({
  // A heading is nearer to the text below it than to the text above.
  heading: { marginTop: 16, marginBottom: -4 },
  list: { gap: 12 },
  tightList: { gap: 6 },
  item: { flexDirection: 'row', gap: 10 },
  marker: { fontFamily: FONTS.Montserrat[500], textAlign: 'right' },
  words: { ...words, gap: 12 },
  tightWords: { ...words, gap: 6 },
  quote: { gap: 12, paddingLeft: 16, borderLeftWidth: 3, borderLeftColor: COLORS.tangerine.p75 },
  code: { padding: 16, borderRadius: 8, backgroundColor: COLORS.liquorice.p20 },
  line: { height: 1, marginVertical: 8, backgroundColor: COLORS.liquorice.p40 },
});
