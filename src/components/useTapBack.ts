import { tapBack, type AnalyticsScreens } from '@/navigation/leaving';
import { useAppNavigation } from '@/navigation/useAppNavigation';

/**
 * For a back button: leaves the screen that the component is on, and tells analytics. Returns true for
 * `useAndroidBackButton`, like `tapBack`.
 */
export function useTapBack(analyticsScreens: AnalyticsScreens): () => true {
  const navigation = useAppNavigation();
  return () => tapBack(navigation, analyticsScreens);
}
