import { fontFor, fontNamed } from './fonts';
import type { Props, View } from './views';

/** The styles that a nested text inherits. */
export interface TextStyle {
  color?: unknown;
  fontFamily?: string;
  fontSize?: number;
  fontStyle?: string;
  fontWeight?: string;
  letterSpacing?: number;
  lineHeight?: number;
  textAlign?: string;
  textDecorationLine?: string;
  textTransform?: string;
}

const inherited = [
  'color',
  'fontFamily',
  'fontSize',
  'fontStyle',
  'fontWeight',
  'letterSpacing',
  'lineHeight',
  'textAlign',
  'textDecorationLine',
  'textTransform',
] as const;

export function textStyle(props: Props, outer: TextStyle = {}): TextStyle {
  const own = inherited.flatMap((name) => (props[name] == null ? [] : [[name, props[name]]]));
  return { ...outer, ...Object.fromEntries(own) };
}

export const lineHeightOf = ({ lineHeight, fontSize = 14, fontFamily, fontWeight }: TextStyle): number =>
  lineHeight || fontSize * fontNamed(fontFor(fontFamily, fontWeight)).lineHeight;

/** Text in one style, or a view inside the text. */
export interface Piece {
  style: TextStyle;
  text: string;
  box?: { width: number; height: number };
}

export function piecesOf(view: View, style: TextStyle): Piece[] {
  const { viewName, props, children } = view;
  if (viewName === 'RCTRawText') return [{ text: props.text ?? '', style }];
  if (!/^RCT(Virtual)?Text$/.test(viewName)) {
    return [{ text: '', style, box: { width: Number(props.width) || 20, height: Number(props.height) || 20 } }];
  }
  const own = textStyle(props, style);
  return children.flatMap((child) => piecesOf(child, own));
}

function widthOf(text: string, { fontFamily, fontWeight, fontSize = 14, letterSpacing = 0 }: TextStyle): number {
  const font = fontNamed(fontFor(fontFamily, fontWeight));
  let width = 0;
  for (const character of text) width += font.widthOf(character) * fontSize + letterSpacing;
  return width;
}

/** Lines can break after a space or a hyphen, and between Chinese or Japanese characters. */
const breaks = /(\n)|(?<=[ \t\u200b-])|(?<=[\u3000-\u9fff\uff00-\uffef])(?![、。！？」）])/;

/** Breaks a text into lines that fit into `room`, at most `most` of them. Returns the size of the text. */
export function measureText(pieces: Piece[], room: number, most = Infinity): [width: number, height: number] {
  // Allows for rounding: a text has to fit into the width that was measured for it.
  const limit = room + 0.01;
  let line = { width: 0, height: 0 };
  const lines = [line];
  const begin = () => lines.push((line = { width: 0, height: 0 }));
  /** `shown` is the width without the spaces at the end, which may be outside of the line. */
  const add = (width: number, height: number, shown = width) => {
    if (line.width > 0 && line.width + shown > limit) begin();
    line.width += width;
    line.height = Math.max(line.height, height);
  };

  for (const { text, style, box } of pieces) {
    const height = lineHeightOf(style);
    if (box) add(box.width, Math.max(box.height, height));
    const shown = style.textTransform === 'uppercase' ? text.toUpperCase() : text;
    for (const word of shown.split(breaks)) {
      if (!word) continue;
      if (word === '\n') {
        add(0, height);
        begin();
        continue;
      }
      const bare = widthOf(word.trimEnd(), style);
      if (bare <= limit) add(widthOf(word, style), height, bare);
      else for (const character of word) add(widthOf(character, style), height);
    }
  }
  line.height ||= lineHeightOf(pieces.at(-1)?.style ?? {});
  const kept = lines.slice(0, most);
  return [
    Math.min(room, Math.max(...kept.map(({ width }) => width))),
    kept.reduce((sum, { height }) => sum + height, 0),
  ];
}
