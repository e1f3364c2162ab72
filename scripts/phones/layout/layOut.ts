/*
 * Computes where views stand on a phone's screen by handing their styles to a native layout
 * engine. Each call of the function that `layouter` returns builds a tree of boxes from the views,
 * lets the engine lay it out, reads the results into frames and frees the boxes. Texts and input
 * fields have no boxes below them; the engine asks a callback for their size instead. Frames are
 * collected from the outside in, because a position on the screen builds on that of the parent.
 */
import { createRequire } from 'node:module';

import { measureText, piecesOf, textStyle } from './texts';
import { type Frame, isInput, isModal, isMultiline, isParagraph, type Props, type View } from './views';

/**
 * Exists for the type checker alone: it keeps other objects from being passed where the engine
 * expects its own box.
 */
declare const box: unique symbol;
/** A box of the engine. */
type Box = { [box]: never };

interface Engine {
  makeBox(): Box;
  /** False for an unknown value, undefined for a style that does not change the layout. */
  setStyle(box: Box, name: string, value: unknown): boolean | undefined;
  insertBox(parent: Box, child: Box): void;
  measureWith(box: Box, measure: (room: number) => [width: number, height: number]): void;
  layOut(root: Box, width: number, height: number): void;
  frameOf(box: Box): [left: number, top: number, width: number, height: number];
  freeBoxes(root: Box): void;
}

type Side = 'top' | 'right' | 'bottom' | 'left';
export type Insets = Record<Side, number>;

export interface Screen {
  width: number;
  height: number;
  /** The space that the phone keeps for its own bars. */
  insets: Insets;
}

const sides: Side[] = ['top', 'right', 'bottom', 'left'];

const capital = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** The safe-area edges of a view, with the mode of each. */
export function safeSides({ edges }: Props): Partial<Record<Side, string>> {
  if (Array.isArray(edges)) return Object.fromEntries(edges.map((side: Side) => [side, 'additive']));
  // Without `edges`, all four sides count as additive. An object names a mode for each side, and
  // those that are `off` drop out.
  const modes = (edges ?? Object.fromEntries(sides.map((side) => [side, 'additive']))) as Record<Side, string>;
  return Object.fromEntries(Object.entries(modes).filter(([, mode]) => mode !== 'off'));
}

function withSafeSides(props: Props, insets: Insets): Props {
  const kind = props.mode === 'margin' ? 'margin' : 'padding';
  const added = sides.flatMap((side) => {
    const mode = safeSides(props)[side];
    if (!mode) return [];
    const name = kind + capital(side);
    const axis = kind + (side === 'top' || side === 'bottom' ? 'Vertical' : 'Horizontal');
    // The most specific style wins: `paddingTop` before `paddingVertical` before `padding`. With
    // an own padding of 20 and an inset of 47, `maximum` gives 47 and other modes give 67.
    const own = Number(props[name] ?? props[axis] ?? props[kind] ?? 0);
    return [[name, mode === 'maximum' ? Math.max(own, insets[side]) : own + insets[side]]];
  });
  return { ...props, ...Object.fromEntries(added) };
}

const filling = { position: 'absolute', left: 0, top: 0, right: 0, bottom: 0 };

/** What the native side adds to the styles of some views. */
export function nativeStyles({ viewName }: View, props: Props, { width, height, insets }: Screen): Props {
  if (viewName === 'RNCSafeAreaView') return withSafeSides(props, insets);
  // Spread last, so these values override the view's own styles. For a switch below it is the
  // other way round: 51 by 31 holds unless the view sets a size.
  if (viewName === 'RNSScreen') return { ...props, ...filling };
  if (viewName.endsWith('ModalHostView')) return { ...props, position: 'absolute', left: 0, top: 0, width, height };
  // The view's own props are left out here, so that it takes no room from its siblings.
  if (viewName === 'PullToRefreshView') return { position: 'absolute', height: 0 };
  if (viewName.endsWith('Switch')) return { width: 51, height: 31, ...props };
  return props;
}

/** Values that the engine spells differently from React Native. */
const spelling: Record<string, string> = { nowrap: 'no-wrap' };

function ratioOf(value: unknown): unknown {
  if (typeof value !== 'string') return value;
  // "16/9" becomes 1.78, and "1.5" stays 1.5 because a missing height counts as 1.
  const [width, height = 1] = value.split('/').map(Number);
  return Number(width) / height;
}

const valueOf = (name: string, value: unknown) =>
  name === 'aspectRatio' ? ratioOf(value) : (spelling[String(value)] ?? value);

interface Built {
  view: View;
  props: Props;
  box: Box;
  children: Built[];
}

/** Lays views out as phones do. */
export function layouter(enginePath: string, screen: Screen) {
  // An `import` statement does not load a native `.node` module by default, so this makes a
  // `require` for it.
  const engine = createRequire(import.meta.url)(enginePath) as Engine;

  function build(view: View, propsOf: (view: View) => Props): Built {
    const made = engine.makeBox();
    const props = propsOf(view);
    // The added styles go to the engine alone. Frames keep the plain props, from which `safeSides`
    // can still read the edges.
    for (const [name, value] of Object.entries(nativeStyles(view, props, screen))) {
      if (value != null) engine.setStyle(made, name, valueOf(name, value));
    }
    const isField = isInput(view);
    if (!isField && !isParagraph(view)) {
      // Raw text has no place among boxes; it counts only as content of a text.
      const children = view.children.filter(({ viewName }) => viewName !== 'RCTRawText');
      const built = children.map((child) => build(child, propsOf));
      for (const child of built) engine.insertBox(made, child.box);
      return { view, props, box: made, children: built };
    }

    const style = textStyle(props);
    const pieces = view.children.flatMap((child) => piecesOf(child, style));
    // An empty text or field still needs the height of one line, so a space stands in for its
    // content.
    if (pieces.length === 0) pieces.push({ text: String(props.text || props.placeholder || ' '), style });
    const isOneLine = isField && !isMultiline(view);
    engine.measureWith(made, (room) => {
      // `||` makes a `numberOfLines` of 0 mean no limit. A field takes the whole width on offer,
      // unless that is infinite.
      const [width, height] = measureText(pieces, room, isOneLine ? 1 : props.numberOfLines || Infinity);
      // Rounded up to the phone's next pixel, so that the text fits.
      return [isField && Number.isFinite(room) ? room : Math.ceil(width * 3) / 3, height];
    });
    return { view, props, box: made, children: [] };
  }

  /** The height that a text would take if nothing limited it. */
  function wantedOf({ view, props }: Built, width: number): Pick<Frame, 'text' | 'wantedHeight'> {
    if (!isParagraph(view)) return {};
    const pieces = piecesOf(view, {});
    const padding = (side: Side, axis: string) =>
      Number(props[`padding${capital(side)}`] ?? props[`padding${axis}`] ?? props.padding ?? 0);
    const room = width - padding('left', 'Horizontal') - padding('right', 'Horizontal');
    // Uses the width that the layout gave, plus 0.6 so that a slight difference from rounding does
    // not add a line. A width of 100 with 10 of padding on both sides is measured at 80.6.
    const [, height] = measureText(pieces, room + 0.6, props.numberOfLines || Infinity);
    const text = pieces.map((piece) => piece.text).join('');
    return { text, wantedHeight: height + padding('top', 'Vertical') + padding('bottom', 'Vertical') };
  }

  function collect(
    built: Built,
    parent: Frame | undefined,
    scrolled: ReadonlyMap<number, number>,
    frames: Map<number, Frame>,
  ) {
    const [left, top, width, height] = engine.frameOf(built.box);
    const { view, props } = built;
    const frame: Frame = {
      view,
      props,
      parent,
      left,
      top,
      width,
      height,
      pageX: 0,
      pageY: 0,
      ...wantedOf(built, width),
    };
    // A modal fills the screen, wherever it is in the tree.
    if (!isModal(view)) {
      // Only translations move the frame; scaling and rotation are not taken into account. Values
      // that are not numbers, such as percentages, count as 0.
      const moves = Array.isArray(props.transform) ? (props.transform as Record<string, unknown>[]) : [];
      const moved = (name: string) => moves.reduce((sum, move) => sum + (Number(move[name]) || 0), 0);
      frame.pageX = (parent?.pageX ?? 0) + left + moved('translateX');
      // A scroller's offset moves its children, not itself, and deeper views inherit it through
      // `pageY`. In a list at 100 that is scrolled by 40, a child with a `top` of 60 lands at 120.
      frame.pageY = (parent?.pageY ?? 0) + top + moved('translateY') - (scrolled.get(parent?.view.tag ?? 0) ?? 0);
    }
    // Parents enter the map before their children and siblings in their order, which `frontModal`
    // relies on to find the last modal.
    frames.set(view.tag, frame);
    for (const child of built.children) collect(child, frame, scrolled, frames);
  }

  return (
    views: readonly View[],
    propsOf: (view: View) => Props,
    scrolled: ReadonlyMap<number, number>,
  ): Map<number, Frame> => {
    const root = engine.makeBox();
    const built = views.map((view) => build(view, propsOf));
    for (const { box: made } of built) engine.insertBox(root, made);
    engine.layOut(root, screen.width, screen.height);
    const frames = new Map<number, Frame>();
    for (const each of built) collect(each, undefined, scrolled, frames);
    // Must come after `collect`, which still reads the boxes. Frames hold plain numbers and
    // outlive them.
    engine.freeBoxes(root);
    return frames;
  };
}
