import type { MapPin } from './map.types';
import type { Place } from './mercator';

export type PlacedPin = MapPin & Place;

const isPlaced = (pin: MapPin): pin is PlacedPin => Boolean(pin.latitude && pin.longitude);

export const placedPins = (pins: readonly MapPin[]): PlacedPin[] => pins.filter(isPlaced);

/** The least that a map shows, in degrees: a few streets, so that people can tell where they are. */
const CLOSEST = 0.003;

/** Two corners of a small area around each place, so that a map of a single one shows the streets around it. */
export function withSurroundings(places: readonly Place[]): Place[] {
  return places.flatMap(({ latitude, longitude }) =>
    [-CLOSEST / 2, CLOSEST / 2].map((step) => ({ latitude: latitude + step, longitude: longitude + step })),
  );
}
