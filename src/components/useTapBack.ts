import { tapBack, type WayBack } from '@/navigation/leaving';
import { useAppNavigation } from '@/navigation/useAppNavigation';

/** Leaves the screen that a component stands on, and tells analytics. */
export function useTapBack(way: WayBack): () => true {
  const navigation = useAppNavigation();
  return () => tapBack(navigation, way);
}
