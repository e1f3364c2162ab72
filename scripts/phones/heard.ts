import type { System } from './buildBundle';
import { isClipping, isIn, middleOf, openModal, touched } from './layout/touched';
import { around, type Frame, isInput, isParagraph, isScroller, type Props, type View } from './layout/views';

interface Shown {
  system: System;
  views: readonly View[];
  frames: ReadonlyMap<number, Frame>;
}

const isSilent = ({ accessibilityElementsHidden, importantForAccessibility }: Props) =>
  accessibilityElementsHidden === true || importantForAccessibility === 'no-hide-descendants';

const isControl = ({ view, props }: Frame) =>
  props.onClick === true || isInput(view) || /(Switch|Slider|GestureHandlerButton)$/.test(view.viewName);

/** What a phone says of a view: its label, else all words in it. The signs of an icon font are none. */
function saidOf({ viewName, props, children }: View): string {
  if (isSilent(props)) return '';
  const own = props.accessibilityLabel || props.placeholder || (viewName === 'RCTRawText' ? props.text : undefined);
  return String(own ?? children.map(saidOf).join(' '))
    .replace(/\p{Co}/gu, '')
    .trim();
}

/** Whether somebody who hears the screen comes across a control. iPhones tell nothing apart in what is told as a whole. */
function isMet(frame: Frame, { system, frames }: Shown): boolean {
  if (!isControl(frame)) return false;
  const all = around(frame);
  const modal = openModal(frames);
  if (all.some(({ props }) => isSilent(props)) || (modal && !all.includes(modal))) return false;
  const isTold = frame.props.accessible !== false;
  return system === 'android'
    ? isTold || frame.props.focusable === true
    : isTold && !all.slice(1).some(({ props }) => props.accessible === true);
}

export const isNameless = (frame: Frame, shown: Shown): boolean => isMet(frame, shown) && saidOf(frame.view) === '';

/** Whether an iPhone tells a text as a whole, with a link in it that nobody finds. A button leads somewhere itself. */
export const hidesLink = (frame: Frame, { system }: Shown): boolean =>
  system === 'ios' &&
  isParagraph(frame.view) &&
  frame.view.children.some(({ props }) => props.accessibilityRole === 'link') &&
  around(frame)
    .slice(1)
    .some(({ props }) => props.accessible === true && props.accessibilityRole !== 'button');

/**
 * What else gets the press of somebody who hears the screen: an iPhone taps the middle of a control, unless that listens
 * to `onAccessibilityTap`, and Android does so with what has no place in the order of the keyboard.
 */
export function otherPressed(frame: Frame, shown: Shown): Frame | undefined {
  const { onAccessibilityTap, focusable } = frame.props;
  if (shown.system === 'android' ? focusable !== false : onAccessibilityTap === true) return undefined;
  const middle = middleOf(frame);
  // What is out of sight, or under something that floats over a list, is elsewhere as soon as the list has moved.
  const isSeen = around(frame).every((each) => !isClipping(each) || isIn(each, middle));
  const found = isSeen && isMet(frame, shown) && touched(shown, middle);
  if (!found) return undefined;
  const list = around(frame).find(({ view }) => isScroller(view));
  const pressed = around(found).find(isControl) ?? found;
  return pressed === frame || (list && !around(found).includes(list)) ? undefined : pressed;
}
