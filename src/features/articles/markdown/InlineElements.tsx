/*
 * Turns inline elements into strings and nested text components, to be placed inside a text that
 * the caller draws. Strong, emphasised and linked parts call InlineElements again for their
 * children, and the style grows by one entry at each level. Link asks useLink whether its address
 * can be opened, and looks like the surrounding text if not.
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

/** Text with its bold words, links and the like. A picture in it is replaced by its alternative text. */
export const InlineElements = ({ elements, style }: Props) =>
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
        // The later entry wins, so the element's own style overrides what it shares with the text
        // around it. A type without a style adds undefined, which React Native ignores.
        const ownStyle = [style, textStyles[type as 'strong' | 'em' | 's' | 'code_inline']];
        return (
          <CustomText key={index} style={ownStyle}>
            {text || <InlineElements elements={children} style={ownStyle} />}
          </CustomText>
        );
      }
    }
  });

function Link({ address, elements, style }: Props & { address: string }) {
  const open = useLink(address);
  const ownStyle = [style, open && textStyles.link];
  return (
    <CustomText accessibilityRole={open && 'link'} onPress={open} style={ownStyle}>
      <InlineElements elements={elements} style={ownStyle} />
    </CustomText>
  );
}
