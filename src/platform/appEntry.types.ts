import type { ComponentType } from 'react';

export interface AppEntry {
  /** Prepares the toolkit and makes the component the app's root under this name. */
  registerRoot(name: string, component: ComponentType): void;
}
