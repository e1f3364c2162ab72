/*
 * Keeps a graph of animation nodes by tag and works out their values when they are needed. Changes
 * made through `set` and newly connected views lead to `update`, which schedules one pass over the
 * connected views. That pass calls `read`, which descends from a `props` node through styles,
 * transforms and calculations to the plain values, and hands the result to `change`. `follow`
 * feeds the same graph from view events, such as scrolling.
 */
import type { Props, View } from '../layout/views';

type Tag = number;

/** The config of one node of a native animation. Its fields depend on the type. */
interface Config {
  type: string;
  value?: number;
  offset?: number;
  input?: Tag[] | Tag;
  modulus?: number;
  min?: number;
  max?: number;
  inputRange?: number[];
  outputRange?: (number | string)[];
  outputType?: string;
  extrapolateLeft?: string;
  extrapolateRight?: string;
  style?: Record<string, Tag>;
  props?: Record<string, Tag>;
  transforms?: { property: string; type: string; nodeTag?: Tag; value?: unknown }[];
  r?: Tag;
  g?: Tag;
  b?: Tag;
  a?: Tag;
}

/**
 * `value` and `offset` change while the app runs, and `read` adds them up for a node of the type
 * `value`. `source` is set by `connectAnimatedNodes` and read for interpolations only.
 */
interface Part {
  config: Config;
  value: number;
  offset: number;
  source?: Tag;
}

interface EventPath {
  nativeEventPath: string[];
  animatedValueTag: Tag;
}

type Later = (work: () => void, ms: number) => ReturnType<typeof setTimeout>;
type Done = (outcome: { finished: boolean; value?: unknown }) => void;

/**
 * Maps a number through pairs of points. With the input range 0 to 100, the output range "0deg" to
 * "90deg" and 50 given, the share is 0.5 and the result "45deg".
 */
function interpolate(config: Config, given: number): number | string {
  const { inputRange = [0, 1], outputRange = [0, 1], extrapolateLeft, extrapolateRight, outputType } = config;
  const [first = 0, last = 1] = [inputRange[0], inputRange.at(-1)];
  const low = extrapolateLeft === 'clamp' ? Math.max(given, first) : given;
  const at = extrapolateRight === 'clamp' ? Math.min(low, last) : low;
  // The search skips the first point, so a number below the range falls into the first section,
  // and one above it into the last. Without clamping, the line is simply extended: for points 0,
  // 100 and 200, 250 has the share 1.5 of the last section.
  const found = inputRange.findIndex((end, i) => i > 0 && at <= end);
  const end = found < 0 ? inputRange.length - 1 : found;
  const [from = 0, to = 1] = [inputRange[end - 1], inputRange[end]];
  const [before = 0, after = 0] = [outputRange[end - 1], outputRange[end]];
  const share = from === to ? 0 : (at - from) / (to - from);
  // Colours are not blended; the nearer end is taken, and the later one at exactly half.
  if (outputType === 'color') return share < 0.5 ? before : after;
  const [start, goal] = [parseFloat(String(before)), parseFloat(String(after))];
  const value = start + (goal - start) * share;
  // Keeps the unit, as in "45deg".
  return typeof before === 'string' ? before.replace(/-?[\d.]+/, String(value)) : value;
}

const operations: Record<string, (a: number, b: number) => number> = {
  addition: (a, b) => a + b,
  subtraction: (a, b) => a - b,
  multiplication: (a, b) => a * b,
  division: (a, b) => a / b,
};

/** The native side of `Animated`. Every animation jumps to its end at once. */
export function animations(change: (view: Pick<View, 'tag'>, props: Props) => void, later: Later) {
  const parts = new Map<Tag, Part>();
  /** The view to which each part of the type `props` belongs. */
  const views = new Map<Tag, Tag>();
  const running = new Map<number, { timer: ReturnType<typeof setTimeout>; done?: Done }>();
  let events: { view: Tag; name: string; path: EventPath }[] = [];
  let isDue = false;

  // Nothing is cached: a call goes down the graph again and sees the current values. A missing tag
  // or an unknown node counts as 0.
  const read = (tag = -1): unknown => {
    const part = parts.get(tag);
    if (!part) return 0;
    const { config, value, offset, source } = part;
    const operation = operations[config.type];
    if (operation)
      return [config.input]
        .flat()
        .map((input) => Number(read(input)))
        .reduce(operation);
    switch (config.type) {
      case 'value':
        return value + offset;
      case 'interpolation':
        return interpolate(config, Number(read(source)));
      case 'modulus':
        return Number(read([config.input].flat()[0])) % (config.modulus ?? 1);
      case 'diffclamp':
        return Math.min(Math.max(Number(read([config.input].flat()[0])), config.min ?? 0), config.max ?? 0);
      case 'color':
        return `rgba(${[config.r, config.g, config.b, config.a].map((part) => read(part)).join()})`;
      case 'transform':
        return config.transforms?.map(({ property, type, nodeTag, value: fixed }) => ({
          [property]: type === 'animated' ? read(nodeTag) : fixed,
        }));
      case 'style':
        return readAll(config.style);
      case 'props': {
        const { style, ...others } = readAll(config.props);
        // The style's entries are lifted to the top level, where they win over other props of the
        // same name.
        return { ...others, ...(style as Props) };
      }
      default:
        return 0;
    }
  };
  const readAll = (tags: Record<string, Tag> = {}): Props =>
    Object.fromEntries(Object.entries(tags).map(([name, tag]) => [name, read(tag)]));

  function update(): void {
    // Several changes in a row lead to one pass, which sees them all.
    if (isDue) return;
    isDue = true;
    later(() => {
      // Cleared before the pass, so a change made during it schedules another one.
      isDue = false;
      for (const [props, view] of views) change({ tag: view }, read(props) as Props);
    }, 0);
  }
  function set(tag: Tag, values: Partial<Part>): void {
    const part = parts.get(tag);
    if (part) Object.assign(part, values);
    update();
  }

  return {
    module: {
      getConstants: () => ({}),
      addListener() {},
      removeListeners() {},
      startOperationBatch() {},
      finishOperationBatch() {},
      queueAndExecuteBatchedOperations: null,
      createAnimatedNode: (tag: Tag, config: Config) =>
        void parts.set(tag, { config, value: config.value ?? 0, offset: config.offset ?? 0 }),
      updateAnimatedNodeConfig: (tag: Tag, config: Config) => set(tag, { config }),
      dropAnimatedNode: (tag: Tag) => void parts.delete(tag),
      connectAnimatedNodes: (source: Tag, tag: Tag) => set(tag, { source }),
      disconnectAnimatedNodes() {},
      getValue: (tag: Tag, callback: (value: unknown) => void) => callback(read(tag)),
      startListeningToAnimatedNodeValue() {},
      stopListeningToAnimatedNodeValue() {},
      startAnimatingNode(
        id: number,
        tag: Tag,
        { iterations, toValue }: { iterations?: number; toValue?: number },
        done?: Done,
      ) {
        // An endless loop has no final value.
        if (iterations === -1) return;
        const timer = later(() => {
          // Removed before `done` is called, so that a `stopAnimation` from within `done` finds
          // nothing and does not report a second outcome.
          running.delete(id);
          if (toValue !== undefined) set(tag, { value: toValue });
          done?.({ finished: true, value: read(tag) });
        }, 20);
        running.set(id, { timer, done });
      },
      // An animation that has ended, or an unknown id, is not in `running`; then nothing is
      // reported.
      stopAnimation(id: number) {
        const animation = running.get(id);
        clearTimeout(animation?.timer);
        running.delete(id);
        animation?.done?.({ finished: false });
      },
      setAnimatedNodeValue: (tag: Tag, value: number) => set(tag, { value }),
      setAnimatedNodeOffset: (tag: Tag, offset: number) => set(tag, { offset }),
      // With the value 30 and the offset 12, this leaves 42 and 0, and `extractAnimatedNodeOffset`
      // leaves 0 and 42. The sum that `read` gives stays the same.
      flattenAnimatedNodeOffset(tag: Tag) {
        const { value = 0, offset = 0 } = parts.get(tag) ?? {};
        set(tag, { value: value + offset, offset: 0 });
      },
      extractAnimatedNodeOffset(tag: Tag) {
        const { value = 0, offset = 0 } = parts.get(tag) ?? {};
        set(tag, { value: 0, offset: value + offset });
      },
      connectAnimatedNodeToView(props: Tag, view: Tag) {
        views.set(props, view);
        update();
      },
      disconnectAnimatedNodeFromView: (props: Tag) => void views.delete(props),
      restoreDefaultValues() {},
      addAnimatedEventToView: (view: Tag, name: string, path: EventPath) => void events.push({ view, name, path }),
      removeAnimatedEventFromView(view: Tag, _: string, tag: Tag) {
        events = events.filter((event) => event.view !== view || event.path.animatedValueTag !== tag);
      },
    },
    /** Updates what follows an event of a view, such as a header that moves with a list. */
    follow({ tag }: View, name: string, event: object): void {
      for (const { view, name: followed, path } of events) {
        // `onScroll` and `topScroll` both shorten to `Scroll`, so either form of the name matches.
        if (view !== tag || followed.replace(/^(on|top)/, '') !== name.replace(/^(on|top)/, '')) continue;
        // `Object` turns null and undefined into an empty object, so a path that breaks off does
        // not throw.
        const value = path.nativeEventPath.reduce<unknown>((part, key) => Object(part)[key], event);
        set(path.animatedValueTag, { value: Number(value) });
      }
    },
  };
}
