import type { ComponentType, ReactNode } from 'react';

/** What every gesture must stand in; it fills the screen. */
export type GestureRoot = ComponentType<{ children: ReactNode }>;
