export interface PositionReading {
  coords: { latitude: number; longitude: number };
}

export interface PositionOptions {
  /** How long a reading may take, in milliseconds; the time of a permission dialog does not count. */
  timeout: number;
  /** How old a reading that the phone still knows may be, in milliseconds. */
  maximumAge: number;
  highAccuracy: boolean;
}

/** Why there is no position. */
export const POSITION_ERROR = { refused: 1, unavailable: 2, timeout: 3 } as const;

export interface PositionError {
  code: (typeof POSITION_ERROR)[keyof typeof POSITION_ERROR];
}

export interface LocationService {
  /** Rejects with a `PositionError`. */
  read(options: PositionOptions): Promise<PositionReading>;
}
