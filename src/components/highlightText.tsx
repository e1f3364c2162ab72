import type { ReactNode } from 'react';
import type { TextStyle } from 'react-native';

import { config } from '@/app/config';
import { FONTS } from '@/app/constants/fonts';

import { CustomText } from './CustomText';

/** A text, or pieces of it of which some are styled. */
type RichText = string | ReactNode[];

const linkStyle = { color: config.colors.omnivore };
const mentionStyle = { fontFamily: FONTS.Montserrat[600] };

/** Styles what `cut` puts at the odd places of a text; what is styled already stays as it is. */
function styleRuns(content: RichText, cut: (text: string) => string[], style: TextStyle): ReactNode[] {
  const pieces: ReactNode[] = [];
  for (const piece of Array.isArray(content) ? content : [content]) {
    const parts = typeof piece === 'string' ? cut(piece) : [];
    if (parts.length === 0) pieces.push(piece);
    parts.forEach((part, index) => {
      if (index % 2) {
        const key = `${part.replace(/^[@#]/, '$&-')}-${pieces.length}`;
        pieces.push(
          <CustomText key={key} style={style}>
            {part}
          </CustomText>,
        );
      } else if (part) pieces.push(part);
    });
  }
  return pieces;
}

/** Shows every occurrence of the links in the link colour. */
export const highlightLinks = (content: RichText, links: readonly string[]): RichText =>
  links.reduce<RichText>((done, link) => {
    const cut = (text: string) => text.split(link).flatMap((part, index) => (index ? [link, part] : [part]));
    return styleRuns(done, cut, linkStyle);
  }, content);

/** Shows the mentions, hashtags and links of a text as what they are. */
export function highlightSpecialText(text: string, links: readonly string[]): RichText {
  const withMentions = styleRuns(text, (piece) => piece.split(/(@[\w-]+)/), mentionStyle);
  const withHashtags = styleRuns(withMentions, (piece) => piece.split(/(#\w+)/), linkStyle);
  return highlightLinks(withHashtags, links);
}
