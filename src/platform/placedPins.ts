import type { MapPin } from './map.types';
import type { Coordinates } from './mercator';

export type PlacedPin = MapPin & Coordinates;

/** The server writes 0 where it knows no position. */
const isPlaced = (pin: MapPin): pin is PlacedPin => Boolean(pin.latitude && pin.longitude);

export const placedPins = (pins: readonly MapPin[]): PlacedPin[] => pins.filter(isPlaced);

/** The least that a map shows, in degrees: a few streets, so that people can tell where they are. */
const MIN_SPAN = 0.003;

/** Two corners of a small area around each place, so that a map of a single one shows the streets around it. */
export function withSurroundings(places: readonly Coordinates[]): Coordinates[] {
  return places.flatMap(({ latitude, longitude }) =>
    [-MIN_SPAN / 2, MIN_SPAN / 2].map((offset) => ({ latitude: latitude + offset, longitude: longitude + offset })),
  );
}
