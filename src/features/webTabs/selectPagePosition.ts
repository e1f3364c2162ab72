import type { RootState } from '@/state/types';

const nowhere = {};

/** The phone's position, else that of its network address, as the pages' addresses carry it. */
export function selectPagePosition({ location: { position } }: RootState): { lat?: number; lng?: number } {
  const lat = position.latitude || position.latitudeIP;
  const lng = position.longitude || position.longitudeIP;
  return lat && lng ? { lat, lng } : nowhere;
}
