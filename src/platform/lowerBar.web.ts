import type { LowerBar } from './lowerBar.types';

/** How a phone's bar would look; browsers have none. */
export const shownLowerBar = { isBlack: false };

export const lowerBar: LowerBar = {
  setBlack(isBlack) {
    shownLowerBar.isBlack = isBlack;
  },
};
