import type { ComponentType, ReactNode } from 'react';

/** Gestures work only inside of this view, which fills the screen. */
export type GestureRoot = ComponentType<{ children: ReactNode }>;
