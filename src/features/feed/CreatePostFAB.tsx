import { FAB } from '@/components/FAB';
import { useAppNavigation } from '@/navigation/useAppNavigation';

/** The floating button for a new post. */
export function CreatePostFAB() {
  const navigation = useAppNavigation();
  return <FAB accessibilityLabel="create post" onPress={() => navigation.push('CreatePost')} />;
}
