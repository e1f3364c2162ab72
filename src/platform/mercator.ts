/** In pixels. Web maps draw the world as a square, which is twice as wide at each further zoom. */
const worldWidth = (zoom: number) => 256 * 2 ** zoom;

const MAX_ZOOM = 18;

export interface Coordinates {
  latitude: number;
  longitude: number;
}

interface Size {
  width: number;
  height: number;
}

export interface Margins {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

/** What a map shows. */
export interface MapSection {
  centre: Coordinates;
  zoom: number;
}

const radians = Math.PI / 180;

/** Pixels from the world's north-western corner. */
function project({ latitude, longitude }: Coordinates, zoom: number): { x: number; y: number } {
  const width = worldWidth(zoom);
  const north = Math.asinh(Math.tan(latitude * radians)) / Math.PI;
  return { x: ((longitude / 180 + 1) / 2) * width, y: ((1 - north) / 2) * width };
}

/** The reverse of `project`. */
function unproject({ x, y }: { x: number; y: number }, zoom: number): Coordinates {
  const width = worldWidth(zoom);
  return {
    latitude: Math.atan(Math.sinh(Math.PI * (1 - (2 * y) / width))) / radians,
    longitude: (x / width) * 360 - 180,
  };
}

/** The smallest section that shows all these places inside the margins. */
export function sectionAround(
  places: readonly Coordinates[],
  { width, height }: Size,
  { top, right, bottom, left }: Margins,
): MapSection {
  const points = places.map((place) => project(place, 0));
  const xs = points.map(({ x }) => x);
  const ys = points.map(({ y }) => y);
  const [west, east, north, south] = [Math.min(...xs), Math.max(...xs), Math.min(...ys), Math.max(...ys)];
  const scale = Math.min((width - left - right) / (east - west), (height - top - bottom) / (south - north));
  const zoom = Math.max(1, Math.min(MAX_ZOOM, Math.floor(Math.log2(Math.max(scale, 1)))));
  // Unequal margins move the centre.
  const centre = {
    x: ((west + east) / 2) * 2 ** zoom + (right - left) / 2,
    y: ((north + south) / 2) * 2 ** zoom + (bottom - top) / 2,
  };
  return { centre: unproject(centre, zoom), zoom };
}

/** The position of a place in a section that is drawn in this size, in pixels from the top left corner. */
export function positionIn(
  { centre, zoom }: MapSection,
  { width, height }: Size,
  place: Coordinates,
): { left: number; top: number } {
  const origin = project(centre, zoom);
  const point = project(place, zoom);
  return { left: width / 2 + point.x - origin.x, top: height / 2 + point.y - origin.y };
}
