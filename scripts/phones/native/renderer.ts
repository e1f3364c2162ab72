/*
 * Keeps the tree of native views, has their frames computed, and answers measurements from those
 * frames. The app builds views through manager, and completeRoot puts a finished set on the screen
 * and lays it out at once. Animations come in through change, which gathers them and lays out a
 * little later. Both paths and scrolling meet in update, which replaces the frames as a whole and
 * sends layout events for views whose frame differs. Events reach the app through the function
 * given to registerEventHandler, and go nowhere before that.
 */
import type { Frame, Props, View } from '../layout/views';

type Dispatch = (handle: unknown, name: string, event: object) => void;
type Callback = (...numbers: number[]) => void;

/** A native view. Changes are made to copies, so that what is on the screen stays as it is. */
class NativeView implements View {
  constructor(
    readonly tag: number,
    readonly viewName: string,
    readonly props: Props,
    readonly handle: unknown,
    readonly children: View[] = [],
  ) {
    // Tells the animation library that this is a native view.
    Object.defineProperty(this, 'REANIMATED_MAGIC_KEY', { value: true });
  }
  /**
   * The copy keeps the tag and the handle, so frames, scroll positions and animated props, which
   * are stored by tag, still apply to it. New props are laid over the old ones, and those not
   * given stay.
   */
  with(children: View[], props: Props = {}): NativeView {
    return new NativeView(this.tag, this.viewName, { ...this.props, ...props }, this.handle, children);
  }
}

/**
 * Stands for a view without a frame. measureLayout compares with this very object, so frameOf must
 * return it and not a copy.
 */
const noFrame = { left: 0, top: 0, width: 0, height: 0, pageX: 0, pageY: 0 };

/** The native side of React Native's renderer: takes the views, lays them out, and reports their sizes. */
export class Renderer {
  /** What the renderer has committed last, which is on the screen. */
  views: readonly View[] = [];
  frames: ReadonlyMap<number, Frame> = new Map();
  /** How far each list has been scrolled down. */
  readonly scrolled = new Map<number, number>();

  /** The height of the keyboard, while it is open. */
  keyboard = 0;

  /**
   * What animations have changed, by tag. It is kept apart from the views, so a new render does
   * not undo it.
   */
  private readonly animated = new Map<number, Props>();
  private isDue = false;
  private tell: Dispatch = () => {};

  constructor(
    private readonly layOut: (
      views: readonly View[],
      propsOf: (view: View) => Props,
      scrolled: ReadonlyMap<number, number>,
    ) => Map<number, Frame>,
    private readonly later: (work: () => void, ms: number) => unknown,
  ) {}

  private frameOf = (view: View | null) => (view && this.frames.get(view.tag)) ?? noFrame;

  dispatch(view: View, name: string, event: object): void {
    this.tell(view.handle, name, { target: view.tag, ...event });
  }

  /** Scrolls a list, as far as it goes. */
  scroll({ tag }: Pick<View, 'tag'>, wanted: number): object | undefined {
    // Only a view that has been laid out can scroll.
    const list = this.frames.get(tag);
    if (!list) return undefined;
    // The last child is taken as the content. A list without children gets zeros and so stays at
    // 0.
    const { width, height } = this.frameOf(list.view.children.at(-1) ?? null);
    // With content 2000 high in a list of 700, a wish for 5000 ends at 1300. Content of 500 would
    // give -200, which becomes 0.
    const y = Math.max(0, Math.min(wanted, height - list.height));
    this.scrolled.set(tag, y);
    // The layout comes before the event, so a handler that measures views finds them at their new
    // places.
    this.update();
    const event = {
      contentOffset: { x: 0, y },
      contentSize: { width, height },
      layoutMeasurement: { width: list.width, height: list.height },
      contentInset: { top: 0, left: 0, right: 0, bottom: 0 },
      zoomScale: 1,
    };
    this.dispatch(list.view, 'topScroll', event);
    return event;
  }

  update(): void {
    const before = this.frames;
    // Animated props come last and win over the rendered ones.
    this.frames = this.layOut(this.views, (view) => ({ ...view.props, ...this.animated.get(view.tag) }), this.scrolled);
    for (const [tag, { view, left, top, width, height }] of this.frames) {
      if (!view.props.onLayout) continue;
      const old = before.get(tag);
      // A view without an earlier frame never matches, so it gets its first event here. Only the
      // place in the parent and the size count, not the place on the page.
      if (old?.left === left && old.top === top && old.width === width && old.height === height) continue;
      const layout = { x: left, y: top, width, height };
      // Sent after the current work, because a handler may render again and so bring about another
      // update.
      this.later(() => this.dispatch(view, 'topLayout', { layout }), 0);
    }
  }

  /** Applies what an animation changes in a view, without a new render. */
  change = ({ tag }: Pick<View, 'tag'>, props: Props): void => {
    // Changes to one view add up: an opacity set earlier stays when a transform follows.
    this.animated.set(tag, { ...this.animated.get(tag), ...props });
    // However many changes come within 16 ms, they share one layout.
    if (this.isDue) return;
    this.isDue = true;
    this.later(() => {
      // Reset before the update, so a change made during it is scheduled anew and not lost.
      this.isDue = false;
      this.update();
    }, 16);
  };

  /**
   * Shared by manager and dom. Fields are set from top to bottom, so this has to stay below change
   * and above those two.
   */
  private readonly measures = {
    measure: (view: View, callback: Callback) => {
      const { left, top, width, height, pageX, pageY } = this.frameOf(view);
      callback(left, top, width, height, pageX, pageY);
    },
    measureInWindow: (view: View, callback: Callback) => {
      const { width, height, pageX, pageY } = this.frameOf(view);
      callback(pageX, pageY, width, height);
    },
    measureLayout: (view: View, other: View, fail: () => void, callback: Callback) => {
      const [frame, otherFrame] = [this.frameOf(view), this.frameOf(other)];
      // Without both frames there is no distance to give. Otherwise a view at pageY 120 within one
      // at 100 is reported at 20.
      if (frame === noFrame || otherFrame === noFrame) fail();
      else callback(frame.pageX - otherFrame.pageX, frame.pageY - otherFrame.pageY, frame.width, frame.height);
    },
    getBoundingClientRect: (view: View) => {
      const { width, height, pageX, pageY } = this.frameOf(view);
      return [pageX, pageY, width, height];
    },
    setNativeProps: this.change,
  };

  readonly manager = {
    ...this.measures,
    createNode: (tag: number, name: string, _: unknown, props: Props, handle: unknown) => {
      const view = new NativeView(tag, name, { ...props }, handle);
      // A camera says that it is ready 100 ms after its view was made.
      if (name.endsWith('ExpoCamera')) this.later(() => this.dispatch(view, 'topCameraReady', {}), 100);
      return view;
    },
    // The array of children is copied because appendChild pushes into it. A shared one would
    // change the view on the screen too.
    cloneNode: (view: NativeView) => view.with([...view.children]),
    cloneNodeWithNewChildren: (view: NativeView, children: View[] = []) => view.with(children),
    cloneNodeWithNewProps: (view: NativeView, props: Props) => view.with([...view.children], props),
    cloneNodeWithNewChildrenAndProps: (view: NativeView, ...given: [View[], Props] | [Props]) =>
      given.length === 2 ? view.with(given[0], given[1]) : view.with([], given[0]),
    createChildSet: (): View[] => [],
    appendChild: (parent: View, child: View) => (parent.children.push(child), parent),
    appendChildToSet: (set: View[], child: View) => void set.push(child),
    completeRoot: (_: unknown, set: View[]) => {
      // The set becomes the screen only here. Until then the app can fill it without any effect on
      // frames or events.
      this.views = set;
      this.update();
    },
    // Of the arguments only the second, the vertical position, is used. Commands other than
    // scrollTo have no effect.
    dispatchCommand: (view: View, command: string, [, y]: unknown[]) => {
      if (command === 'scrollTo') this.later(() => this.scroll(view, Number(y)), 0);
    },
    registerEventHandler: (tell: Dispatch) => {
      this.tell = tell;
    },
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268_435_456,
    unstable_getCurrentEventPriority: () => 32,
  };

  /** React Native's DOM-like functions for views. */
  readonly dom = {
    ...this.measures,
    compareDocumentPosition: () => 0,
    getBorderWidth: () => [0, 0, 0, 0],
    getChildNodes: () => [],
    getElementById: () => null,
    getInnerSize: (view: View) => [this.frameOf(view).width, this.frameOf(view).height],
    getOffset: (view: View) => [null, this.frameOf(view).top, this.frameOf(view).left],
    getParentNode: (view: View) => this.frames.get(view.tag)?.parent?.view.handle ?? null,
    getScrollPosition: () => [0, 0],
    getScrollSize: (view: View) => [this.frameOf(view).width, this.frameOf(view).height],
    getTagName: ({ viewName }: View) => `RN:${viewName}`,
    getTextContent: () => '',
    isConnected: (view: View) => this.frames.has(view.tag),
    linkRootNode: () => null,
  };
}
