/**
 * The projection of web maps: the world is a square, 256 pixels wide at zoom 0 and twice as wide with each
 * further one.
 */
const TILE = 256;
const CLOSEST_ZOOM = 18;

export interface Place {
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

export interface View {
  centre: Place;
  zoom: number;
}

const radians = Math.PI / 180;

/** Pixels from the world's north-western corner. */
function project({ latitude, longitude }: Place, zoom: number): { x: number; y: number } {
  const world = TILE * 2 ** zoom;
  const north = Math.asinh(Math.tan(latitude * radians)) / Math.PI;
  return { x: ((longitude / 180 + 1) / 2) * world, y: ((1 - north) / 2) * world };
}

function placeAt({ x, y }: { x: number; y: number }, zoom: number): Place {
  const world = TILE * 2 ** zoom;
  return {
    latitude: Math.atan(Math.sinh(Math.PI * (1 - (2 * y) / world))) / radians,
    longitude: (x / world) * 360 - 180,
  };
}

/** The closest view that shows all these places inside the margins. */
export function viewOf(places: readonly Place[], { width, height }: Size, { top, right, bottom, left }: Margins): View {
  const points = places.map((place) => project(place, 0));
  const [xs, ys] = [points.map(({ x }) => x), points.map(({ y }) => y)];
  const [west, east, north, south] = [Math.min(...xs), Math.max(...xs), Math.min(...ys), Math.max(...ys)];
  const room = Math.min((width - left - right) / (east - west), (height - top - bottom) / (south - north));
  const zoom = Math.max(1, Math.min(CLOSEST_ZOOM, Math.floor(Math.log2(Math.max(room, 1)))));
  const middle = {
    x: ((west + east) / 2) * 2 ** zoom + (right - left) / 2,
    y: ((north + south) / 2) * 2 ** zoom + (bottom - top) / 2,
  };
  return { centre: placeAt(middle, zoom), zoom };
}

/** Where a place lies on a picture of the view, in pixels from its top left corner. */
export function pointOn({ centre, zoom }: View, { width, height }: Size, place: Place): { left: number; top: number } {
  const [middle, { x, y }] = [project(centre, zoom), project(place, zoom)];
  return { left: width / 2 + x - middle.x, top: height / 2 + y - middle.y };
}
