import { useAppSelector } from '@/state/hooks';

/** Where the phone is, or else its IP address, as parameters for the web site's pages. */
export function usePositionParams(): { lat?: number; lng?: number } {
  const position = useAppSelector((state) => state.location.position);
  const lat = position.latitude || position.latitudeIP;
  const lng = position.longitude || position.longitudeIP;
  return lat && lng ? { lat, lng } : {};
}
