import { Chance } from './chance';

type Point = [x: number, y: number];

/** What a picture of a map shows: its middle in degrees, its size in points. */
export interface MapView {
  latitude: number;
  longitude: number;
  /** The whole earth is 256 points wide at 0 and twice as wide at each further step. */
  zoom: number;
  width: number;
  height: number;
}

const northernmost = 85.05;

/** Web Mercator, with the whole earth as a square of 1 by 1. */
export function project(latitude: number, longitude: number): Point {
  const sine = Math.sin((Math.max(-northernmost, Math.min(northernmost, latitude)) * Math.PI) / 180);
  return [longitude / 360 + 0.5, 0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)];
}

const blockSize = 105;
const colours = { street: '#ffffff', avenue: '#fbe9cd', park: '#d6e8d1', water: '#c8e1ec' };
const blocks = ['#f4efe8', '#f2ece3', '#f6f2ec'] as const;

interface Cut {
  sides: [Point[], Point[]];
  street: Point[];
}

/** Cuts a shape in two across its longer side, never quite straight and never quite in the middle. */
function cut(shape: Point[], chance: Chance): Cut {
  const [xs, ys] = [shape.map(([x]) => x), shape.map(([, y]) => y)];
  const [left, top] = [Math.min(...xs), Math.min(...ys)];
  const [width, height] = [Math.max(...xs) - left, Math.max(...ys) - top];
  const middle: Point = [left + width * chance.between(0.4, 0.6), top + height * chance.between(0.4, 0.6)];
  const angle = (width > height ? 0 : Math.PI / 2) + chance.between(-0.22, 0.22);
  const [across, along] = [Math.cos(angle), Math.sin(angle)];
  const sideOf = ([x, y]: Point) => (x - middle[0]) * across + (y - middle[1]) * along;

  const sides: Cut['sides'] = [[], []];
  const street: Point[] = [];
  shape.forEach((point, index) => {
    const next = shape[(index + 1) % shape.length] ?? point;
    const [here, there] = [sideOf(point), sideOf(next)];
    sides[here < 0 ? 0 : 1].push(point);
    if (here < 0 === there < 0) return;
    const part = here / (here - there);
    const crossing: Point = [point[0] + (next[0] - point[0]) * part, point[1] + (next[1] - point[1]) * part];
    street.push(crossing);
    sides[0].push(crossing);
    sides[1].push(crossing);
  });
  return { sides, street };
}

function isInside(shape: Point[], [x, y]: Point): boolean {
  let isIn = false;
  shape.forEach(([ax, ay], index) => {
    const [bx, by] = shape[(index + 1) % shape.length] ?? [ax, ay];
    if (ay > y !== by > y && x < ax + ((bx - ax) * (y - ay)) / (by - ay)) isIn = !isIn;
  });
  return isIn;
}

/**
 * Draws an invented map. The earth is cut in two, and its parts again, down to single blocks. Each cut is a street, and
 * some parts become parks and lakes, but never where a place is (`inhabited`). The random numbers depend on the
 * position alone, so neighbouring pictures fit together, and zooming in only adds detail.
 */
export function drawMap({ latitude, longitude, zoom, width, height }: MapView, inhabited: Point[]): string {
  const scale = 256 * 2 ** zoom;
  const [x, y] = project(latitude, longitude);
  const [left, top] = [x * scale - width / 2, y * scale - height / 2];
  const onPicture = ([px, py]: Point): Point => [px * scale - left, py * scale - top];
  const format = (points: Point[]) =>
    points.map((point) =>
      onPicture(point)
        .map((value) => value.toFixed(1))
        .join(' '),
    );

  const grounds: string[] = [];
  const streets: [width: number, path: string][] = [];

  /** Draws a park or lake: the shape with its corners rounded off. */
  const drawRound = (shape: Point[], colour: string) => {
    const between = shape.map(([ax, ay], index): Point => {
      const [bx, by] = shape[(index + 1) % shape.length] ?? [ax, ay];
      return [(ax + bx) / 2, (ay + by) / 2];
    });
    const corners = format(shape);
    const ends = format(between);
    const curves = corners.map((corner, index) => `Q${corner} ${ends[index]}`).join('');
    grounds.push(`<path d="M${ends.at(-1)}${curves}Z" fill="${colour}"/>`);
  };

  const visit = (shape: Point[], path: string, homes: Point[]) => {
    const seen = shape.map(onPicture);
    const [xs, ys] = [seen.map(([px]) => px), seen.map(([, py]) => py)];
    const [west, east, north, south] = [Math.min(...xs), Math.max(...xs), Math.min(...ys), Math.max(...ys)];
    if (east < -20 || west > width + 20 || south < -20 || north > height + 20) return;

    const chance = new Chance(`map/${path}`);
    const luck = chance.next();
    const size = Math.sqrt((east - west) * (south - north));
    const isWhole = path.length > 9 && homes.length === 0 && luck < 0.03;
    if (size < blockSize || isWhole) {
      grounds.push(`<path d="M${format(shape).join('L')}Z" fill="${chance.pick(blocks)}"/>`);
      if (isWhole) drawRound(shape, luck < 0.011 ? colours.water : colours.park);
      return;
    }
    const { sides, street } = cut(shape, chance);
    streets.push([Math.min(11, 2 + size / 90), `M${format(street).join('L')}`]);
    sides.forEach((side, index) =>
      visit(
        side,
        path + index,
        homes.filter((home) => isInside(side, home)),
      ),
    );
  };
  visit(
    [
      [0, 0],
      [1, 0],
      [1, 1],
      [0, 1],
    ],
    '',
    inhabited,
  );

  const lines = streets
    .sort(([one], [other]) => one - other)
    .map(
      ([wide, path]) =>
        `<path d="${path}" stroke-width="${wide.toFixed(1)}"${wide > 7 ? ` stroke="${colours.avenue}"` : ''}/>`,
    );
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><rect width="${width}" height="${height}" fill="${blocks[0]}"/>${grounds.join('')}<g fill="none" stroke="${colours.street}" stroke-linecap="round">${lines.join('')}</g></svg>`;
}
