import type { ComponentType } from 'react';

export interface AppEntry {
  /** Sets React Native up, and registers the component under this name as the root of the app. */
  registerRoot(name: string, component: ComponentType): void;
}
