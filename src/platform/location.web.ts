import {
  POSITION_ERROR,
  type LocationService,
  type PositionError,
  type PositionOptions,
  type PositionReading,
} from './location.types';

type Place = PositionReading['coords'];
type Failure = keyof typeof POSITION_ERROR;

const singapore: Place = { latitude: 1.3521, longitude: 103.8198 };

let answer: Place | Failure | undefined = typeof document === 'undefined' ? singapore : undefined;

/** Sets the position of the device, or why there is none. */
export const setPosition = (next: Place | Failure): void => {
  answer = next;
};

const askBrowser = ({ timeout, maximumAge, highAccuracy }: PositionOptions) =>
  new Promise<PositionReading>((resolve, reject) => {
    const refuse = ({ code }: { code: number }) => reject({ code } as PositionError);
    navigator.geolocation.getCurrentPosition(resolve, refuse, {
      timeout,
      maximumAge,
      enableHighAccuracy: highAccuracy,
    });
  });

export const location: LocationService = {
  async read(options) {
    if (answer === undefined) return askBrowser(options);
    if (typeof answer === 'object') return { coords: answer };
    throw { code: POSITION_ERROR[answer] } satisfies PositionError;
  },
};
