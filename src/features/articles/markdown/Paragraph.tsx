/*
 * Draws a paragraph as a sequence of texts and pictures, since a picture here is a block of its
 * own and not part of a line. partsOf does the splitting, and Paragraph draws each part. A linked
 * picture goes to BlockLink, which calls Paragraph again for what is inside the link.
 */
import { Pressable, StyleSheet } from 'react-native';

import { CustomText } from '@/components/CustomText';

import { Picture } from './Picture';
import type { MarkdownElement } from './readMarkdown';
import { textStyles } from './textStyles';
import { useLink } from './useLink';
import { InlineElements } from './InlineElements';

const isBreak = ({ type }: MarkdownElement) => type === 'softbreak' || type === 'hardbreak';

/** Splits a paragraph into runs of text and the pictures between them. */
function partsOf(elements: MarkdownElement[]): (MarkdownElement | MarkdownElement[])[] {
  const parts: (MarkdownElement | MarkdownElement[])[] = [];
  for (const element of elements) {
    const last = parts.at(-1);
    // A picture ends the current run, so the next text starts a new one. A break directly after it
    // is dropped, as it would begin that run with a blank: text, break, image, break, text becomes
    // [text, break], image, [text].
    if (element.type === 'image' || element.type === 'blocklink') parts.push(element);
    else if (Array.isArray(last)) last.push(element);
    else if (!isBreak(element)) parts.push([element]);
  }
  return parts;
}

export const Paragraph = ({ elements }: { elements: MarkdownElement[] }) =>
  partsOf(elements).map((part, index) => {
    if (Array.isArray(part)) {
      return (
        <CustomText key={index} selectable style={textStyles.body}>
          <InlineElements elements={part} style={textStyles.body} />
        </CustomText>
      );
    }
    return part.type === 'image' ? <Picture element={part} key={index} /> : <BlockLink element={part} key={index} />;
  });

/** A picture with a link. */
function BlockLink({ element }: { element: MarkdownElement }) {
  const open = useLink(element.address);
  return (
    <Pressable accessibilityRole={open && 'link'} disabled={!open} onPress={open} style={styles.link}>
      <Paragraph elements={element.children} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ link: { gap: 8 } });
