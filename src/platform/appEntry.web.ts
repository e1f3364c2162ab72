import { registerRootComponent } from 'expo';

import type { AppEntry } from './appEntry.types';
import './browser/pressByKey';

export const appEntry: AppEntry = {
  // A page has a single root, so its name tells nothing here.
  registerRoot: (_name, component) => registerRootComponent(component),
};
