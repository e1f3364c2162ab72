import type { System } from './buildBundle';
import { isClipping, isIn, middleOf, frontModal, viewAt } from './layout/viewAt';
import { type Frame, isInput, isParagraph, isScroller, type Props, type View, withAncestors } from './layout/views';

interface Shown {
  system: System;
  views: readonly View[];
  frames: ReadonlyMap<number, Frame>;
}

const isSilent = ({ accessibilityElementsHidden, importantForAccessibility }: Props) =>
  accessibilityElementsHidden === true || importantForAccessibility === 'no-hide-descendants';

const isControl = ({ view, props }: Frame) =>
  props.onClick === true || isInput(view) || /(Switch|Slider|GestureHandlerButton)$/.test(view.viewName);

/** What a screen reader says of a view: its label, else all text in it, without the characters of icon fonts. */
function spokenText({ viewName, props, children }: View): string {
  if (isSilent(props)) return '';
  const own = props.accessibilityLabel || props.placeholder || (viewName === 'RCTRawText' ? props.text : undefined);
  return String(own ?? children.map(spokenText).join(' '))
    .replace(/\p{Co}/gu, '')
    .trim();
}

/** Whether a screen reader finds a control. An iPhone finds none inside of an `accessible` view. */
function isReachable(frame: Frame, { system, frames }: Shown): boolean {
  if (!isControl(frame)) return false;
  const all = withAncestors(frame);
  const modal = frontModal(frames);
  if (all.some(({ props }) => isSilent(props)) || (modal && !all.includes(modal))) return false;
  const isAccessible = frame.props.accessible !== false;
  return system === 'android'
    ? isAccessible || frame.props.focusable === true
    : isAccessible && !all.slice(1).some(({ props }) => props.accessible === true);
}

export const isNameless = (frame: Frame, shown: Shown): boolean =>
  isReachable(frame, shown) && spokenText(frame.view) === '';

/**
 * Whether a link in a text is out of reach on an iPhone, because an `accessible` view around it is read as a whole. A
 * button is fine: it leads somewhere itself.
 */
export const hidesLink = (frame: Frame, { system }: Shown): boolean =>
  system === 'ios' &&
  isParagraph(frame.view) &&
  frame.view.children.some(({ props }) => props.accessibilityRole === 'link') &&
  withAncestors(frame)
    .slice(1)
    .some(({ props }) => props.accessible === true && props.accessibilityRole !== 'button');

/**
 * The view that gets a screen reader's press in place of this control, if any. An iPhone taps the middle of a control,
 * unless the control listens to `onAccessibilityTap`. Android taps the middle only if the control is not focusable.
 */
export function pressedInstead(frame: Frame, shown: Shown): Frame | undefined {
  const { onAccessibilityTap, focusable } = frame.props;
  if (shown.system === 'android' ? focusable !== false : onAccessibilityTap === true) return undefined;
  const middle = middleOf(frame);
  // Ignores controls that are out of sight, or covered by something that floats over their list: scrolling helps there.
  const isSeen = withAncestors(frame).every((each) => !isClipping(each) || isIn(each, middle));
  const found = isSeen && isReachable(frame, shown) && viewAt(shown, middle);
  if (!found) return undefined;
  const list = withAncestors(frame).find(({ view }) => isScroller(view));
  const pressed = withAncestors(found).find(isControl) ?? found;
  return pressed === frame || (list && !withAncestors(found).includes(list)) ? undefined : pressed;
}
