import type { ComponentType, ReactNode } from 'react';

/** Wraps the whole app, and drops presses that were meant for what was there before (`isLatePress`). */
export type PressGuard = ComponentType<{ children: ReactNode }>;
