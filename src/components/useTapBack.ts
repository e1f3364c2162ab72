import { tapBack, type WayBack } from '@/navigation/leaving';
import { useAppNavigation } from '@/navigation/useAppNavigation';

/** For a back button: leaves the screen that the component is on, and tells analytics. */
export function useTapBack(way: WayBack): () => true {
  const navigation = useAppNavigation();
  return () => tapBack(navigation, way);
}
