import type { ReactNode } from 'react';

export interface FlashOptions {
  autoHide?: boolean;
  duration?: number;
  hideOnPress?: boolean;
  message?: string;
  backgroundColor?: string;
  onPress?: () => void;
  /** Has to announce its texts to screen readers itself (`useAnnouncement`). */
  renderCustomContent?: () => ReactNode;
  /** A mere thank-you: it is not shown in place of a message that can be pressed. */
  isThanks?: boolean;
  /** The key of the post or comment that the message speaks of, for `hideMessageAbout`. */
  about?: string;
}

export type Flash = Required<Omit<FlashOptions, 'renderCustomContent' | 'isThanks' | 'about'>> &
  Pick<FlashOptions, 'renderCustomContent' | 'about'> & { id: number };

const defaults = {
  autoHide: true,
  duration: 3000,
  hideOnPress: true,
  message: '',
  backgroundColor: 'transparent',
  onPress: () => {},
};

type Listener = () => void;

let current: Flash | null = null;
let latestId = 0;
const listeners = new Set<Listener>();

function setCurrent(next: Flash | null): void {
  current = next;
  listeners.forEach((listener) => listener());
}

/** The message that the app's one host shows. A new message replaces it. */
export const flashStore = {
  get: () => current,
  subscribe(listener: Listener) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};

export function showFlashMessage({ isThanks = false, ...options }: FlashOptions): void {
  const canBePressed = current !== null && current.onPress !== defaults.onPress;
  if (isThanks && canBePressed) return;
  // An undefined option must not replace its default.
  const givenOptions = Object.fromEntries(Object.entries(options).filter(([, value]) => value !== undefined));
  latestId += 1;
  setCurrent({ ...defaults, ...givenOptions, id: latestId });
}

export const hideFlashMessage = (): void => setCurrent(null);

/** Hides the message if it speaks of this post or comment. */
export function hideMessageAbout(key: string): void {
  if (current?.about === key) hideFlashMessage();
}
