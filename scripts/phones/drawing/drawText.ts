/*
 * Draws paragraphs and inputs as HTML, and supplies fonts and text rules to both kinds of page.
 * `drawText` makes the block with its padding and line limit, and `drawWords` goes down through
 * nested texts. Styles are merged on the way down, and the complete result is written at the raw
 * text.
 */
import { pathToFileURL } from 'node:url';

import { appFonts, fontFor } from '../layout/fonts';
import { lineHeightOf, type TextStyle, textStyle } from '../layout/texts';
import { type Frame, isInput, isMultiline, type Props, type View } from '../layout/views';
import { colourOf, escape, points, type Rules, rulesOf } from './markup';

const faceOf = (name: string, address: unknown) => `@font-face{font-family:'${name}';src:url('${address}')}`;
/**
 * File addresses, because a saved page could not find the fonts by relative paths.
 */
const appFaces = appFonts.map(({ name, file }) => faceOf(name, pathToFileURL(file)));

/** The fonts of the build, and those that the app has loaded itself. */
export const fontFaces = (brought: ReadonlyMap<string, string> = new Map()): string =>
  [...appFaces, ...[...brought].map(([name, address]) => faceOf(name, address))].join('\n');

/**
 * The weight takes part in choosing the font's name, and no `font-weight` is written. A text
 * without a size gets 14.
 */
export function textRules(style: TextStyle): Rules {
  return {
    'font-family': `'${fontFor(style.fontFamily, style.fontWeight)}',sans-serif`,
    'font-size': points(style.fontSize ?? 14),
    'font-style': style.fontStyle,
    'line-height': points(lineHeightOf(style)),
    'letter-spacing': points(style.letterSpacing),
    'text-align': style.textAlign,
    'text-decoration': style.textDecorationLine,
    'text-transform': style.textTransform,
    color: colourOf(style.color) ?? '#000',
  };
}

/**
 * Raw text carries the whole style that has been merged so far. A view that is neither raw nor
 * nested text becomes a grey box in the line.
 */
export function drawWords(view: View, outer: TextStyle): string {
  const { viewName, props, children } = view;
  if (viewName === 'RCTRawText') return `<span style="${rulesOf(textRules(outer))}">${escape(props.text ?? '')}</span>`;
  if (!/^RCT(Virtual)?Text$/.test(viewName)) {
    // Sizes that are missing, zero or not numeric, such as `50%`, become 20 pixels.
    const [width, height] = [props.width, props.height].map((size) => `${Number(size) || 20}px`);
    return `<span style="display:inline-block;background:#ccc;width:${width};height:${height}"></span>`;
  }
  const style = textStyle(props, outer);
  const words = children.map((child) => drawWords(child, style)).join('');
  // Only the background belongs to this span, as it is not part of what the raw text inside
  // writes.
  return `<span style="${rulesOf({ background: colourOf(props.backgroundColor) })}">${words}</span>`;
}

const sides = ['Top', 'Right', 'Bottom', 'Left'];

/**
 * The most specific padding wins, and the four values follow the order of CSS. `paddingTop: 4`
 * with `padding: 8` gives `4px 8px 8px 8px`.
 */
const paddingOf = (props: Props) =>
  sides
    .map((side) => {
      const axis = side === 'Top' || side === 'Bottom' ? 'Vertical' : 'Horizontal';
      return points(props[`padding${side}`] ?? props[`padding${axis}`] ?? props.padding ?? 0);
    })
    .join(' ');

export function drawText({ view, props }: Frame): string {
  const style = textStyle(props);
  const isEmpty = isInput(view) && !props.text && view.children.length === 0;
  // Children go before the `text` property, and the placeholder comes last. `isEmpty` gives the
  // placeholder its own colour.
  const words =
    view.children.map((child) => drawWords(child, style)).join('') || escape(props.text || props.placeholder || '');
  // Browsers limit lines only with this combination of rules. Zero lines means no limit.
  const clamp = props.numberOfLines
    ? {
        display: '-webkit-box',
        '-webkit-line-clamp': props.numberOfLines,
        '-webkit-box-orient': 'vertical',
        overflow: 'hidden',
      }
    : {};
  const rules = {
    ...textRules(isEmpty ? { ...style, color: props.placeholderTextColor ?? '#999' } : style),
    ...clamp,
    padding: paddingOf(props),
    // A browser may need slightly more width than was measured, and would wrap the last word.
    'margin-right': isInput(view) ? undefined : '-1px',
    'white-space': isInput(view) && !isMultiline(view) ? 'pre' : 'pre-wrap',
    'overflow-wrap': 'anywhere',
  };
  const text = `<div style="${rulesOf(rules)}">${words}</div>`;
  // The `line` wrapper centres the text of a single-line input vertically. Multiline inputs start
  // at the top.
  return isInput(view) && !isMultiline(view) ? `<div class=line>${text}</div>` : text;
}
