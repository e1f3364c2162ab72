import { useAppSelector } from '@/state/hooks';

/** The phone's position, else that of its network address, as the pages' addresses carry it. */
export function usePagePosition(): { lat?: number; lng?: number } {
  const position = useAppSelector((state) => state.location.position);
  const lat = position.latitude || position.latitudeIP;
  const lng = position.longitude || position.longitudeIP;
  return lat && lng ? { lat, lng } : {};
}
