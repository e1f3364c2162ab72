import type { ReactNode } from 'react';

export interface FlashOptions {
  autoHide?: boolean;
  duration?: number;
  hideOnPress?: boolean;
  message?: string;
  backgroundColor?: string;
  onPress?: () => void;
  /** What it says, it also says aloud (`useSaidAloud`). */
  renderCustomContent?: () => ReactNode;
  /** Politeness, which takes the place of nothing that asks for an answer. */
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

/** What the app's one host shows; the newest message takes the place of the one before. */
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
