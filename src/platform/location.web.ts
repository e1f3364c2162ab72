/*
 * Reads the position from the browser, unless a simulated position or failure is set. Without a
 * document it starts out with a fixed place in Singapore.
 */
import {
  POSITION_ERROR,
  type LocationService,
  type PositionError,
  type PositionOptions,
  type PositionReading,
} from './location.types';

type Coordinates = PositionReading['coords'];
type Failure = keyof typeof POSITION_ERROR;

const singapore: Coordinates = { latitude: 1.3521, longitude: 103.8198 };

/** While this is undefined, the browser's real position is used. */
let simulated: Coordinates | Failure | undefined = typeof document === 'undefined' ? singapore : undefined;

/** Sets the position of the device, or why there is none. */
export const setPosition = (next: Coordinates | Failure): void => {
  simulated = next;
};

const askBrowser = ({ timeout, maximumAge, highAccuracy }: PositionOptions) =>
  new Promise<PositionReading>((resolve, reject) => {
    // The browser numbers its errors just like `POSITION_ERROR` (1 refused, 2 unavailable, 3
    // timeout), so the code passes through unchanged.
    const refuse = ({ code }: { code: number }) => reject({ code } as PositionError);
    navigator.geolocation.getCurrentPosition(resolve, refuse, {
      timeout,
      maximumAge,
      enableHighAccuracy: highAccuracy,
    });
  });

export const location: LocationService = {
  async read(options) {
    if (simulated === undefined) return askBrowser(options);
    if (typeof simulated === 'object') return { coords: simulated };
    // Only the name of a failure is left here: "timeout" rejects with code 3.
    throw { code: POSITION_ERROR[simulated] } satisfies PositionError;
  },
};
