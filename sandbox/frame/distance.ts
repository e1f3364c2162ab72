/**
 * Computes the distance between two places, given in degrees, with the haversine formula, which
 * treats the earth as a sphere and ignores height.
 */
interface Place {
  latitude: number;
  longitude: number;
}

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** The great-circle distance. */
export function distanceInMetres(from: Place, to: Place): number {
  const north = Math.sin(radians(to.latitude - from.latitude) / 2) ** 2;
  const east = Math.sin(radians(to.longitude - from.longitude) / 2) ** 2;
  return (
    12_742_000 * Math.asin(Math.sqrt(north + Math.cos(radians(from.latitude)) * Math.cos(radians(to.latitude)) * east))
  );
}
