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
}

export type Flash = Required<Omit<FlashOptions, 'renderCustomContent' | 'isThanks'>> &
  Pick<FlashOptions, 'renderCustomContent'> & { id: number };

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
let shown = 0;
const listeners = new Set<Listener>();

function change(next: Flash | null): void {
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
  if (isThanks && current && current.onPress !== defaults.onPress) return;
  const given = Object.fromEntries(Object.entries(options).filter(([, value]) => value !== undefined));
  shown += 1;
  change({ ...defaults, ...given, id: shown });
}

export const hideFlashMessage = (): void => change(null);
