import type { ComponentType, ReactNode } from 'react';

/** Stands around everything that can be pressed, and takes the presses that come too late. */
export type PressGuard = ComponentType<{ children: ReactNode }>;
