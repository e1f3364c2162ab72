import type { MapPin } from './map.types';
import type { Place } from './mercator';

export type PlacedPin = MapPin & Place;

const isPlaced = (pin: MapPin): pin is PlacedPin => Boolean(pin.latitude && pin.longitude);

export const placedPins = (pins: readonly MapPin[]): PlacedPin[] => pins.filter(isPlaced);

/** A few streets; a map that shows less tells nobody where they are. */
const CLOSEST = 0.003;

/** The places to be seen, and around a single one the streets near it. */
export function withSurroundings(places: readonly Place[]): Place[] {
  return places.flatMap(({ latitude, longitude }) =>
    [-CLOSEST / 2, CLOSEST / 2].map((step) => ({ latitude: latitude + step, longitude: longitude + step })),
  );
}
