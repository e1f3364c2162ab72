/*
 * Renders inline elements within a text drawn by the caller: plain words become strings, the rest
 * nested text components. Words and Link call each other down the tree, handing on the combined
 * style, so a bold word in a link has both looks.
 */
import type { StyleProp, TextStyle } from 'react-native';

import { CustomText } from '@/components/CustomText';

import type { MarkdownElement } from './readMarkdown';
import { textStyles } from './textStyles';
import { useLink } from './useLink';

interface Props {
  elements: MarkdownElement[];
  /** The style of the text around them. */
  style: StyleProp<TextStyle>;
}

/** Inline elements. A picture among them is replaced by its alternative text. */
export const Words = ({ elements, style }: Props) =>
  elements.map((element, index) => {
    const { type, text, address, children } = element;
    switch (type) {
      case 'text':
      case 'image':
        return text;
      case 'softbreak':
        return ' ';
      case 'hardbreak':
        return '\n';
      case 'link':
      case 'blocklink':
        return <Link address={address} elements={children} key={index} style={style} />;
      default: {
        // Own style last, so that it wins over the inherited one.
        const own = [style, textStyles[type as 'strong' | 'em' | 's' | 'code_inline']];
        return (
          <CustomText key={index} style={own}>
            {text || <Words elements={children} style={own} />}
          </CustomText>
        );
      }
    }
  });

function Link({ address, elements, style }: Props & { address: string }) {
  const open = useLink(address);
  // `open` is undefined for an address that cannot be opened; then there is no link colour, no
  // role and no press handler, but the words remain.
  const own = [style, open && textStyles.link];
  return (
    <CustomText accessibilityRole={open && 'link'} onPress={open} style={own}>
      <Words elements={elements} style={own} />
    </CustomText>
  );
}
