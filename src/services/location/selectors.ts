import { hexGrid } from '@/platform/hexGrid';
import type { RootState } from '@/state/types';
import { selectViewer } from '@/state/users/selectors';

type Point = [latitude: number | null, longitude: number | null];

/** The home country in the viewer's profile. */
export const selectChosenCountryCode = (state: RootState): string => selectViewer(state).homeCountryCode ?? 'US';

/** The country where the phone is, by its IP address. */
export const selectDetectedCountryCode = (state: RootState): string => state.location?.country.countryCode ?? 'US';

function bestKnownPosition(state: RootState): Point {
  const { latitude, longitude, latitudeIP, longitudeIP } = state.location.position;
  if (latitude && longitude) return [latitude, longitude];
  const { hex } = selectViewer(state).location ?? {};
  return (hex && hexGrid.centreOf(hex)) || [latitudeIP, longitudeIP];
}

let last: Point = [null, null];

/** The viewer's position, as far as it is known. It is the same array until the position changes. */
export function selectViewerCurrentPosition(state: RootState): Point {
  const next = bestKnownPosition(state);
  if (next[0] !== last[0] || next[1] !== last[1]) last = next;
  return last;
}
