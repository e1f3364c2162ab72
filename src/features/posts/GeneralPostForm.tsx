/*
 * Takes the draft of the general post from the state and mounts the editor for it, inside the safe
 * area.
 */
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { useFormDraft } from '@/features/posting/public/useFormDraft';
import { useScreenEdges } from '@/platform/tabBarBelow';
import { services } from '@/services/services';
import { useAppSelector } from '@/state/hooks';

import { PostEditor } from './PostEditor';

/** The form that creates or edits a general post. */
export function GeneralPostForm() {
  // While the hook returns no draft, the screen stays blank. `PostEditor` therefore has its draft
  // from the first render, when its effects decide between new and edited.
  const draft = useFormDraft(
    'general',
    useAppSelector(({ reviews }) => reviews.generalPost),
    services.generalPost.enter,
  );
  const edges = useScreenEdges();
  return (
    <SafeAreaView edges={edges} style={styles.screen}>
      {draft && <PostEditor draft={draft} />}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: COLORS.white } });
