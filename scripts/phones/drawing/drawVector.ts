/*
 * Rebuilds SVG from the native views of a vector drawing. `drawVector` calls itself for the
 * children and needs no frames, as the geometry is in the properties. What a view does not set is
 * left out, so that SVG's own inheritance from groups applies.
 */
import type { View } from '../layout/views';
import { colourOf, escape } from './markup';

interface Brush {
  type: number;
  payload?: unknown;
}

/**
 * A brush is a plain colour or an object with a type. Type 0 holds its colour in `payload`, and
 * type 2 takes the `color` set on the surrounding `svg`. Other types, which would need a
 * definition from elsewhere, become grey.
 */
function paintOf(brush: unknown): string {
  if (brush == null) return 'none';
  if (typeof brush !== 'object') return colourOf(brush) ?? 'none';
  const { type, payload } = brush as Brush;
  if (type === 0) return colourOf(payload) ?? 'none';
  return type === 2 ? 'currentColor' : '#999';
}

const attributes = (values: Record<string, unknown>) =>
  Object.entries(values)
    .flatMap(([name, value]) => (value == null ? [] : [`${name}="${escape(value)}"`]))
    .join(' ');

const shapes: Record<string, string[]> = {
  circle: ['cx', 'cy', 'r'],
  ellipse: ['cx', 'cy', 'rx', 'ry'],
  line: ['x1', 'y1', 'x2', 'y2'],
  path: ['d'],
  rect: ['x', 'y', 'width', 'height', 'rx', 'ry'],
};

/** A vector drawing, from the views that the library makes of it. */
export function drawVector({ viewName, props, children }: View): string {
  const inside = children.map(drawVector).join('');
  // `RNSVGPath` becomes `path`, which is both the key in `shapes` and the name of the SVG element.
  const name = viewName.replace(/^RNSVG/, '').toLowerCase();
  if (name.startsWith('svgview')) {
    const { minX = 0, minY = 0, vbWidth, vbHeight, color } = props;
    const viewBox = vbWidth ? [minX, minY, vbWidth, vbHeight].join(' ') : undefined;
    return `<svg width="100%" height="100%" style="color:${colourOf(color) ?? '#000'}" ${attributes({ viewBox })}>${inside}</svg>`;
  }
  // A fill that is not listed must stay out, or it would hide the fill of the group. One that is
  // listed but null becomes `none`.
  const isSet = (name: string) => Array.isArray(props.propList) && props.propList.includes(name);
  const look = {
    fill: isSet('fill') ? paintOf(props.fill) : undefined,
    'fill-rule': props.fillRule === 0 ? 'evenodd' : undefined,
    opacity: props.opacity,
    stroke: props.stroke == null ? undefined : paintOf(props.stroke),
    'stroke-width': props.strokeWidth,
    transform: Array.isArray(props.matrix) ? `matrix(${props.matrix.join()})` : undefined,
  };
  if (name === 'group') return `<g ${attributes(look)}>${inside}</g>`;
  const shape = shapes[name];
  // An element that is not known here disappears, but its children are still drawn.
  if (!shape) return inside;
  return `<${name} ${attributes({ ...Object.fromEntries(shape.map((key) => [key, props[key]])), ...look })}/>`;
}
