import { registerRootComponent } from 'expo';

import type { AppEntry } from './appEntry.types';
import './browser/pressByKey';

export const appEntry: AppEntry = {
  // A web page has a single root component, which needs no name.
  registerRoot: (_name, component) => registerRootComponent(component),
};
