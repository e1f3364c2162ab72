/*
 * Finds the view that a touch would reach, from the frames of a finished layout. The search starts
 * in the frontmost modal, or else in the last top-level view, and goes down to the deepest match,
 * trying what lies in front first.
 */
import { type Frame, isHidden, isModal, isScroller, type View } from './views';

interface Shown {
  readonly views: readonly View[];
  readonly frames: ReadonlyMap<number, Frame>;
}

type Point = readonly [x: number, y: number];

export const middleOf = ({ pageX, pageY, width, height }: Frame): Point => [pageX + width / 2, pageY + height / 2];

/**
 * The right and bottom edges are outside, so two adjoining views never share a point, and a view
 * without a size contains none.
 */
export const isIn = ({ pageX, pageY, width, height }: Frame, [x, y]: Point): boolean =>
  x >= pageX && y >= pageY && x < pageX + width && y < pageY + height;

/** Whether a view clips what is beyond its edges. */
export const isClipping = ({ view, props }: Frame): boolean => props.overflow === 'hidden' || isScroller(view);

/** The frontmost modal. While it is there, nothing else can be reached. */
export const frontModal = (frames: Shown['frames']): Frame | undefined =>
  [...frames.values()].findLast(({ view }) => isModal(view));

/** The view that a touch at this point reaches. */
export function viewAt({ views, frames }: Shown, point: Point): Frame | undefined {
  function hit(view: View): Frame | undefined {
    const frame = frames.get(view.tag);
    if (!frame || isHidden(frame.props) || frame.props.pointerEvents === 'none') return undefined;
    const isInside = isIn(frame, point);
    // A view that does not clip is searched even when the point is outside, since its children may
    // stick out.
    if (!isInside && isClipping(frame)) return undefined;
    const depth = ({ tag }: View) => Number(frames.get(tag)?.props.zIndex ?? 0);
    // Reversing before the stable sort puts the later of two equal siblings in front. Depths of 0,
    // 1, 0 for A, B, C give the order B, C, A.
    const children =
      frame.props.pointerEvents === 'box-only' ? [] : [...view.children].reverse().sort((a, b) => depth(b) - depth(a));
    for (const child of children) {
      const found = hit(child);
      if (found) return found;
    }
    // With `box-none`, children can be hit but the view itself lets the touch through to what lies
    // behind.
    return isInside && frame.props.pointerEvents !== 'box-none' && view.viewName !== 'RCTVirtualText'
      ? frame
      : undefined;
  }
  const modal = frontModal(frames);
  for (const view of modal ? [modal.view] : [...views].reverse()) {
    const found = hit(view);
    if (found) return found;
  }
  return undefined;
}
