import { FAB } from '@/components/FAB';
import { useAppNavigation } from '@/navigation/useAppNavigation';

/** Leads from any place in the feed to a new post. */
export function CreatePostFAB() {
  const navigation = useAppNavigation();
  return <FAB accessibilityLabel="create post" onPress={() => navigation.push('CreatePost')} />;
}
