import { useNavigation } from '@react-navigation/native';

import type { AppNavigation } from './routes';

/** The navigation of the screen that a component is on. */
export const useAppNavigation = () => useNavigation<AppNavigation>();
