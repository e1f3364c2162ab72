/*
 * Turns a laid-out screen into sentences about what is wrong with it, split into clear faults and
 * warnings. Frames that cannot be seen are dropped first; the rest pass through two lists of
 * finder functions, which answer with a sentence or with nothing. Stray text is searched for in
 * the view tree instead, because the layout gives no box to raw text inside ordinary views.
 * Picture and control sizes are a separate result that shares the same test of visibility and the
 * same names.
 */
import type { System } from './buildBundle';
import { type Insets, safeSides } from './layout/layOut';
import { type Frame, isHidden, isInput, isPicture, isScroller, isWide, type View, withAncestors } from './layout/views';
import { hidesLink, isNameless, pressedInstead } from './screenReader';

interface Shown {
  system: System;
  views: readonly View[];
  frames: ReadonlyMap<number, Frame>;
  width: number;
  height: number;
  insets: Insets;
}

const rounded = ({ width, height }: Frame) => `${Math.round(width)} by ${Math.round(height)}`;
/**
 * Quoting with `JSON.stringify` also escapes line breaks, so a message stays on one line.
 */
const shortened = (text = '') => JSON.stringify(text.length > 50 ? `${text.slice(0, 50)}…` : text);

/**
 * An ancestor that is hidden or has an opacity of 0 hides the frame too. An opacity of 0.01 still
 * counts as seen.
 */
const isSeen = (frame: Frame) => withAncestors(frame).every(({ props }) => !isHidden(props) && props.opacity !== 0);

/** A name for a view that people recognise on the screen. */
const nameOf = ({ view, props }: Frame): string =>
  shortened(props.accessibilityLabel ?? props.testID ?? wordsOf(view) ?? view.viewName);

const wordsOf = ({ viewName, props, children }: View): string =>
  viewName === 'RCTRawText' ? (props.text ?? '') : children.map(wordsOf).join('');

/** Text outside of a `Text` component: phones do not show it, or the app crashes. */
function strayTexts(view: View, path: string[] = []): string[] {
  // Raw text below a text component is in its right place, so the search ends here and does not
  // look at the children.
  if (/^RCT(Virtual)?Text$/.test(view.viewName) || isInput(view)) return [];
  if (view.viewName === 'RCTRawText')
    return [`text outside a text component: ${shortened(view.props.text)} in ${path.slice(-4).join('/')}`];
  // The path grows by a test ID or view name on the way down; the message keeps the last four
  // steps, nearest the text.
  return view.children.flatMap((child) => strayTexts(child, [...path, view.props.testID ?? view.viewName]));
}

const controls = ['button', 'checkbox', 'link', 'radio', 'switch', 'tab', 'togglebutton'];

/** A control or picture with its size. */
export interface Sized {
  tag: number;
  name: string;
  width: number;
  height: number;
}

export const sizesOf = ({ frames }: Pick<Shown, 'frames'>): Sized[] =>
  [...frames.values()]
    .filter((frame) => isPicture(frame.view) || controls.includes(frame.props.accessibilityRole ?? ''))
    .filter(isSeen)
    .map((frame) => ({ tag: frame.view.tag, name: nameOf(frame), width: frame.width, height: frame.height }));

/**
 * Somebody can scroll such a text into sight, so reaching past the screen's edge is no problem
 * there.
 */
const isScrolledSideways = (frame: Frame) => withAncestors(frame).some(isWide);

type Finder = (frame: Frame, shown: Shown) => string | undefined | false;

/**
 * Their order is the order of the messages. The rule for the lower bar spares text in a scroller,
 * which can be moved out from under it. With a height of 800 and a bottom inset of 34, other text
 * that begins above 800 is reported once it ends below 767.
 */
const faults: Finder[] = [
  (frame) =>
    isPicture(frame.view) &&
    (frame.width < 1 || frame.height < 1) &&
    `a picture without a size: ${nameOf(frame)}, ${rounded(frame)}`,
  (frame, { height }) =>
    frame.props.accessibilityRole === 'button' &&
    frame.height > height &&
    `a button higher than the screen: ${nameOf(frame)}, ${rounded(frame)}`,
  (frame, { height }) => {
    if (frame.view.viewName !== 'RNCSafeAreaView' || frame.height === 0 || frame.view.children.length === 0) return;
    const sides = safeSides(frame.props);
    const end = Math.round(frame.pageY + frame.height);
    // The spare point absorbs rounding: on a screen 800 high, an end at 799 passes and one at 798
    // is reported. This return comes before the check of the upper edge, so a view gets one of the
    // two messages at most.
    if (sides.bottom && end < height - 1)
      return `space for the phone's lower bar in a view that already ends above it, at ${end}`;
    return (
      sides.top &&
      frame.pageY > 1 &&
      `space for the phone's upper bar in a view that only begins below it, at ${Math.round(frame.pageY)}`
    );
  },
  ({ text, ...frame }, { height, insets }) =>
    !!text?.trim() &&
    frame.pageY < height &&
    frame.pageY + frame.height > height - insets.bottom + 1 &&
    !withAncestors(frame).some(({ view }) => isScroller(view)) &&
    `text under the phone's lower bar: ${shortened(text)}, down to ${Math.round(frame.pageY + frame.height)}`,
  (frame, shown) => isNameless(frame, shown) && `a control without a name for screen readers: ${nameOf(frame)}`,
  (frame, shown) => hidesLink(frame, shown) && `a link that screen readers cannot find: ${nameOf(frame)}`,
  (frame, shown) => {
    const other = pressedInstead(frame, shown);
    return other && `a screen reader's press on ${nameOf(frame)} reaches ${nameOf(other)}`;
  },
];

/**
 * The wanted height already respects `numberOfLines`, so a text shortened by its own limit is not
 * reported, but one squeezed by its box is. A text that wants 40 passes in a height of 38 and is
 * reported at 37.
 */
const warnings: Finder[] = [
  ({ text, wantedHeight = 0, height, width }) =>
    !!text?.trim() &&
    wantedHeight > height + 2 &&
    `text cut off: ${shortened(text)} needs a height of ${Math.round(wantedHeight)}, not ${Math.round(height)}, at a width of ${Math.round(width)}`,
  (frame, { width }) =>
    !!frame.text?.trim() &&
    frame.pageX < width &&
    frame.pageX + frame.width > width + 1 &&
    !isScrolledSideways(frame) &&
    `text beyond the edge of the screen: ${shortened(frame.text)}, from ${Math.round(frame.pageX)} to ${Math.round(frame.pageX + frame.width)}`,
];

/** Clear faults of a screen, and what deserves a second look. */
export function faultsOf(shown: Shown): { faults: string[]; warnings: string[] } {
  const seen = [...shown.frames.values()].filter(isSeen);
  // The set merges equal sentences, so the same nameless button in ten rows is told once. Results
  // that are not strings mean that a finder had nothing to say.
  const findAll = (finders: Finder[]) => [
    ...new Set(
      finders.flatMap((find) => seen.map((frame) => find(frame, shown)).filter((fault) => typeof fault === 'string')),
    ),
  ];
  // Stray texts come from all views, even hidden ones, and equal ones are not merged.
  return {
    faults: [...shown.views.flatMap((view) => strayTexts(view)), ...findAll(faults)],
    warnings: findAll(warnings),
  };
}
