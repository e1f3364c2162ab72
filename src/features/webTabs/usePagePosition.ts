import { useAppSelector } from '@/state/hooks';

/** The phone's position, or else that of its IP address, as parameters for the pages. */
export function usePagePosition(): { lat?: number; lng?: number } {
  const position = useAppSelector((state) => state.location.position);
  const lat = position.latitude || position.latitudeIP;
  const lng = position.longitude || position.longitudeIP;
  return lat && lng ? { lat, lng } : {};
}
