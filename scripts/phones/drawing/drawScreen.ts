import {
  type Frame,
  isHidden,
  isInput,
  isModal,
  isParagraph,
  isPicture,
  isScroller,
  type Props,
  type View,
} from '../layout/views';
import { drawText, fontFaces } from './drawText';
import { drawVector } from './drawVector';
import { colourOf, escape, points, type Rules, rulesOf } from './markup';

const sides = ['Top', 'Right', 'Bottom', 'Left'];
/**
 * The empty name stands for all corners and has to come first: in CSS, the later
 * `border-top-left-radius` then overrides `border-radius`.
 */
const corners = ['', 'TopLeft', 'TopRight', 'BottomLeft', 'BottomRight'];
/**
 * Makes `-top-left` of `TopLeft`. The leading dash joins it to `border`, and an empty name stays
 * empty.
 */
const dashed = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

function borderRules(props: Props): Rules {
  // The empty side gives the shorthand `border`. It comes before the sides, because a shorthand
  // after them would reset them.
  const borders = ['', ...sides].flatMap((side) => {
    const width = props[`border${side}Width`];
    if (!width) return [];
    const colour = colourOf(props[`border${side}Color`] ?? props.borderColor) ?? '#000';
    return [[`border${dashed(side)}`, `${points(width)} ${props.borderStyle ?? 'solid'} ${colour}`]];
  });
  const radii = corners.map((corner) => [`border${dashed(corner)}-radius`, points(props[`border${corner}Radius`])]);
  return Object.fromEntries([...borders, ...radii]);
}

interface BoxShadow {
  offsetX: number;
  offsetY: number;
  blurRadius?: number;
  spreadDistance?: number;
  color?: unknown;
  inset?: boolean;
}

/**
 * Takes the first form of shadow that is set: `boxShadow` as text or list, then `elevation`, then
 * the separate shadow properties. An elevation of 4 becomes `0 2px 4px #0004`. Without an opacity,
 * the separate properties draw nothing.
 */
function shadowOf({ boxShadow, elevation, shadowOffset, shadowOpacity, shadowRadius }: Props): string | undefined {
  if (typeof boxShadow === 'string') return boxShadow;
  if (Array.isArray(boxShadow)) {
    const drawn = (boxShadow as BoxShadow[]).map(
      ({ offsetX, offsetY, blurRadius = 0, spreadDistance = 0, color, inset }) =>
        [
          inset ? 'inset' : '',
          `${offsetX}px`,
          `${offsetY}px`,
          `${blurRadius}px`,
          `${spreadDistance}px`,
          colourOf(color) ?? '#000',
        ].join(' '),
    );
    return drawn.join(',');
  }
  if (elevation) return `0 ${Number(elevation) / 2}px ${Number(elevation)}px #0004`;
  if (!shadowOpacity) return undefined;
  const { width = 0, height = 0 } = (shadowOffset ?? {}) as { width?: number; height?: number };
  return `${width}px ${height}px ${Number(shadowRadius ?? 0)}px rgba(0,0,0,${Number(shadowOpacity)})`;
}

/**
 * Keeps the order of the moves, because turning before shifting differs from shifting before
 * turning. Numbers get a unit only in translations: `[{ translateX: 10 }, { scale: 2 }]` becomes
 * `translateX(10px) scale(2)`. A list of values, as for a matrix, is joined with commas.
 */
function transformOf(transform: unknown): string | undefined {
  if (!Array.isArray(transform)) return undefined;
  return (transform as Record<string, unknown>[])
    .flatMap((move) => Object.entries(move))
    .map(([name, value]) => `${name}(${name.startsWith('translate') ? points(value) : [value].flat().join()})`)
    .join(' ');
}

/** Browsers position a view inside its parent's border, phones from the outer edge. */
const borderOf = (frame: Frame | undefined, side: string) =>
  Number(frame?.props[`border${side}Width`] ?? frame?.props.borderWidth ?? 0);

function boxRules(frame: Frame): Rules {
  const { view, props, parent, width, height } = frame;
  // Scrollers, pictures and inputs cut off their content even if no style asks for it. Otherwise,
  // scrolled content would cover the views around it.
  const isClipped =
    ['hidden', 'scroll'].includes(String(props.overflow)) || isScroller(view) || isPicture(view) || isInput(view);
  // Rules that are undefined here are dropped by `rulesOf`. With a parent border of 2, a view at
  // 12 gets `left: 10px`.
  return {
    left: `${frame.left - borderOf(parent, 'Left')}px`,
    top: `${frame.top - borderOf(parent, 'Top')}px`,
    width: `${width}px`,
    height: `${height}px`,
    background: colourOf(props.backgroundColor),
    opacity: props.opacity,
    overflow: isClipped ? 'hidden' : undefined,
    'z-index': props.zIndex,
    'box-shadow': shadowOf(props),
    transform: transformOf(props.transform),
    ...borderRules(props),
  };
}

/**
 * Names that CSS calls differently. Others, such as `cover` and `contain`, pass through unchanged.
 */
const fits: Record<string, string> = { stretch: 'fill', center: 'none', repeat: 'cover' };

function drawPicture({ props }: Frame, sandbox: string): string {
  // The source may be an address, an object or a list of these. Of a list, the first is drawn. No
  // source leaves `uri` undefined, and the box stays empty.
  const [source] = [props.source ?? props.src ?? []].flat() as ({ uri?: string } | string | undefined)[];
  const uri = typeof source === 'string' ? source : source?.uri;
  if (!uri) return '';
  const fit = String(props.contentFit ?? props.resizeMode ?? 'cover');
  const address = uri.replace(/^http:\/\/localhost:4400(?=\/)/, sandbox);
  return `<img src="${escape(address)}" style="width:100%;height:100%;object-fit:${fits[fit] ?? fit}">`;
}

/** What the native side draws by itself. */
function drawNative({ view: { viewName, children }, props }: Frame): string {
  if (viewName.endsWith('Switch')) return `<b class="switch ${props.value || props.on ? 'on' : ''}"></b>`;
  if (viewName.endsWith('Slider')) return '<b class=track></b>';
  if (/ProgressBar|ActivityIndicator/.test(viewName)) return '<b class=waiting></b>';
  if (viewName.endsWith('LinearGradient')) return `<b style="background:${gradientOf(props)}"></b>`;
  // What is not drawn here, such as a map, shows its name.
  return children.length > 0 || /^RCTView$|^RNS|Refresh|Portal/.test(viewName) ? '' : `<i>${escape(viewName)}</i>`;
}

/**
 * CSS counts angles clockwise from upwards, while y grows downwards here, so the vertical
 * difference is taken the other way round. The default, from the middle of the top to the middle
 * of the bottom, gives atan2(0, -1), or 180 degrees: downwards. From left to right gives 90.
 */
function gradientOf({ colors, locations, startPoint, endPoint }: Props): string {
  const positions = (locations ?? []) as number[];
  const stops = ((colors ?? []) as unknown[]).map((colour, i) => {
    // A colour without a position gets none in CSS either, and the browser then spaces it evenly.
    // A position of 0.5 becomes `50%`.
    const position = positions[i];
    return `${colourOf(colour)}${position === undefined ? '' : ` ${position * 100}%`}`;
  });
  const [from = [0.5, 0], to = [0.5, 1]] = [startPoint, endPoint] as ([number, number] | undefined)[];
  const angle = (Math.atan2(to[0] - from[0], from[1] - to[1]) * 180) / Math.PI;
  return `linear-gradient(${Math.round(angle)}deg,${stops.join()})`;
}

interface Drawn {
  views: readonly View[];
  frames: ReadonlyMap<number, Frame>;
  /**
   * How far each scroller has moved down, by its tag. Views without an entry are drawn unscrolled.
   */
  scrolled: ReadonlyMap<number, number>;
  width: number;
  height: number;
  sandbox: string;
  /**
   * The height that the keyboard covers at the bottom. At 0, its block is there but cannot be
   * seen.
   */
  keyboard: number;
  /** Fonts that the app has loaded itself, by name, with their addresses. */
  fonts: ReadonlyMap<string, string>;
}

/** HTML that looks like the phone's screen. */
export function drawScreen({ views, frames, scrolled, width, height, sandbox, keyboard, fonts }: Drawn): string {
  const modals: string[] = [];

  function draw(view: View): string {
    // A view without a frame, or a hidden one, disappears together with everything inside it.
    const frame = frames.get(view.tag);
    if (!frame || isHidden(frame.props)) return '';
    // A function, so that children are drawn only where they are needed. Texts and vectors draw
    // their children in their own way, and a modal must take its place in the list first.
    const inside = () => view.children.map(draw).join('');
    const box = (content: string) =>
      `<div class=view data-name="${escape(view.viewName)}" style="${rulesOf(boxRules(frame))}">${content}</div>`;

    if (isParagraph(view) || isInput(view)) return box(drawText(frame));
    if (/^RNSVGSvgView/.test(view.viewName)) return box(drawVector(view));
    if (isPicture(view)) return box(drawPicture(frame, sandbox) + inside());
    if (isModal(view)) {
      // Takes a place before drawing the children. A modal inside this one then gets a later
      // index, and so lies above it, as both have the same `z-index`.
      const index = modals.push('') - 1;
      modals[index] = `<div class=modal>${inside()}</div>`;
      return '';
    }
    // Scrolling by 120 moves the content up with `top: -120px`, in a wrapper as large as the
    // scroller, so that the children keep their own positions.
    const down = scrolled.get(view.tag);
    const content = down ? `<div class=view style="top:${-down}px;width:100%;height:100%">${inside()}</div>` : inside();
    return box(drawNative(frame) + content);
  }

  // Has to run before the page is put together, because it also fills `modals`.
  const screen = views.map(draw).join('');
  // `isolation` keeps the `z-index` of a view among its siblings. Modals, at 1000, and the
  // keyboard, at 1001, lie directly in the screen, and so above all other views.
  return `<!doctype html><meta charset=utf8><style>${fontFaces(fonts)}
body{margin:0}
#screen,.modal{position:relative;width:${width}px;height:${height}px;overflow:hidden}
#screen{background:#fff}
.modal{position:absolute;inset:0;z-index:1000}
svg,img{display:block}
.line{height:100%;display:flex;align-items:center}
.view{position:absolute;box-sizing:border-box;isolation:isolate}
.keyboard{position:absolute;inset:auto 0 0;height:${keyboard}px;z-index:1001;background:#d1d4db}
b{position:absolute;inset:0}
.switch{border-radius:16px;background:#ccc}
.switch::after{content:'';position:absolute;inset:2px auto 2px 2px;width:27px;border-radius:14px;background:#fff}
.switch.on{background:#34c759}
.switch.on::after{left:22px}
.track{margin:auto;height:4px;background:#ccc}
.track::after{content:'';position:absolute;inset:-8px auto auto 10%;width:20px;height:20px;border-radius:10px;background:#888}
.waiting{border:3px solid #999;border-top-color:#0000;border-radius:50%}
i{position:absolute;font:10px monospace;color:#c0c}
</style><div id=screen>${screen}${modals.join('')}<div class=keyboard></div></div>`;
}
