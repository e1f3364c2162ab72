import '../../src/app/index';

import { NavigationService } from '@/navigation/NavigationService';

/** The phones' own app, and a handle to open its routes with. */
Object.assign(globalThis, { openRoutes: NavigationService });
