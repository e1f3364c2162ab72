import type { AndroidNavigationBar } from './androidNavigationBar.types';

/** How a phone's bar would look; browsers have none. */
export const shownNavigationBar = { isBlack: false };

export const androidNavigationBar: AndroidNavigationBar = {
  setBlack(isBlack) {
    shownNavigationBar.isBlack = isBlack;
  },
};
