/*
 * Writes the views as HTML that keeps their styles but not their calculated places, so that the
 * browser's sizes can be compared with the phone's. From the frames it takes only the properties.
 * `draw` adds native styles to these, translates them into CSS and goes on to the children, while
 * texts are handed to `drawWords`. Modals are gathered during the walk and added at the end.
 */
import { nativeStyles, type Screen } from '../layout/layOut';
import { type TextStyle, textStyle } from '../layout/texts';
import {
  type Frame,
  isHidden,
  isInput,
  isModal,
  isMultiline,
  isParagraph,
  type Props,
  type View,
} from '../layout/views';
import { drawWords, fontFaces, textRules } from './drawText';
import { escape, points, type Rules, rulesOf } from './markup';

const sides = { top: 'Vertical', right: 'Horizontal', bottom: 'Vertical', left: 'Horizontal' };
/**
 * Start is left and end is right, as in languages written from left to right.
 */
const logical: Record<string, string> = { left: 'Start', right: 'End' };
const capital = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** On phones, the most specific property wins, such as `marginLeft` over `margin`, whatever their order. */
const sideRules = (kind: 'margin' | 'padding', props: Props): Rules =>
  Object.fromEntries(
    Object.entries(sides).map(([side, axis]) => {
      // For the left margin, this tries `marginLeft`, `marginStart`, `marginHorizontal` and
      // `margin`. With `marginHorizontal: 8` and `margin: 4`, left gets 8 and top gets 4. A zero
      // counts as set, because only null and undefined are passed over.
      const names = [capital(side), logical[side] ?? capital(side), axis, ''];
      return [`${kind}-${side}`, points(names.map((name) => props[kind + name]).find((value) => value != null))];
    }),
  );

/**
 * Only widths matter, as colours do not change sizes. A side without a width keeps the 0 from the
 * page's style sheet.
 */
const borderRules = (props: Props): Rules =>
  Object.fromEntries(
    Object.keys(sides).map((side) => [
      `border-${side}-width`,
      points(props[`border${capital(side)}Width`] ?? props.borderWidth),
    ]),
  );

/** Styles that mean the same in CSS, with their names there. */
const cssNames = {
  alignContent: 'align-content',
  alignItems: 'align-items',
  alignSelf: 'align-self',
  aspectRatio: 'aspect-ratio',
  bottom: 'bottom',
  columnGap: 'column-gap',
  flexBasis: 'flex-basis',
  flexDirection: 'flex-direction',
  flexGrow: 'flex-grow',
  flexShrink: 'flex-shrink',
  flexWrap: 'flex-wrap',
  gap: 'gap',
  height: 'height',
  inset: 'inset',
  justifyContent: 'justify-content',
  left: 'left',
  maxHeight: 'max-height',
  maxWidth: 'max-width',
  minHeight: 'min-height',
  minWidth: 'min-width',
  overflow: 'overflow',
  position: 'position',
  right: 'right',
  rowGap: 'row-gap',
  top: 'top',
  width: 'width',
};
/**
 * These stay plain numbers: CSS would ignore `flex-grow: 1px`.
 */
const withoutUnit = ['aspectRatio', 'flexGrow', 'flexShrink'];

function layoutRules(props: Props): Rules {
  const named = Object.entries(cssNames).map(([name, rule]) => [
    rule,
    withoutUnit.includes(name) ? props[name] : points(props[name]),
  ]);
  const { flex } = props;
  // The shorthand `flex` comes first, so that a separate `flexGrow`, `flexShrink` or `flexBasis`
  // after it still counts. `flex: 2` becomes `2 1 0%`: the view shares the space regardless of its
  // content.
  return {
    flex: typeof flex === 'number' && flex > 0 ? `${flex} 1 0%` : undefined,
    ...Object.fromEntries(named),
    ...sideRules('margin', props),
    ...sideRules('padding', props),
    ...borderRules(props),
  };
}

/** The same views as HTML that a browser lays out by its own rules. Each has its tag in `data-tag`. */
export function flowPage(
  views: readonly View[],
  frames: ReadonlyMap<number, Frame>,
  screen: Screen,
  fonts: ReadonlyMap<string, string>,
): string {
  const modals: string[] = [];

  function words(view: View, props: Props): string {
    const style: TextStyle = textStyle(props);
    const inside = view.children.map((child) => drawWords(child, style)).join('');
    // The space gives an empty text the height of a line, since `pre-wrap` does not collapse it.
    return inside || escape(props.text || props.placeholder || ' ');
  }
  function draw(view: View): string {
    const props = frames.get(view.tag)?.props;
    if (!props || isHidden(props)) return '';
    const rules = layoutRules(nativeStyles(view, props, screen));
    const isText = isParagraph(view) || isInput(view);
    // A single-line input counts as one line, unless it has its own limit. For other views this is
    // false, and nothing is limited.
    const maxLines = isText && (props.numberOfLines || (isInput(view) && !isMultiline(view) && 1));
    const clamp = maxLines
      ? { display: '-webkit-box', '-webkit-line-clamp': maxLines, '-webkit-box-orient': 'vertical', overflow: 'hidden' }
      : {};
    // The order matters: `block` replaces the `flex` that the style sheet gives to every `div`,
    // and a line limit then replaces `block`.
    const text = isText ? { display: 'block', ...textRules(textStyle(props)), ...clamp } : {};
    const inside = isText ? words(view, props) : view.children.map(draw).join('');
    const box = `<div data-tag=${view.tag} style="${rulesOf({ ...rules, ...text })}">${inside}</div>`;
    if (!isModal(view)) return box;
    // The box moves out of its parent, where it would take up space, and into the outermost box,
    // which is as large as the screen.
    modals.push(box);
    return '';
  }

  // Fills `modals` too, so it has to come before the page is put together.
  const all = views.map(draw).join('');
  // The rules for `div` replace the browser's defaults with those of phones: children stand in a
  // column, do not shrink, and include padding and border in their size. The inline styles of a
  // view override them.
  return `<!doctype html><meta charset=utf8><style>${fontFaces(fonts)}
body{margin:0;width:${screen.width}px;height:${screen.height}px;position:relative}
div{display:flex;flex-direction:column;align-items:stretch;align-content:flex-start;flex-shrink:0;flex-basis:auto;box-sizing:border-box;
  position:relative;min-width:0;min-height:0;border:0 solid;white-space:pre-wrap;overflow-wrap:anywhere}
</style><body><div style="width:100%;height:100%">${all}${modals.join('')}</div>`;
}
