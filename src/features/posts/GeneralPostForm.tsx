import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { useScreenEdges } from '@/platform/tabBarBelow';

import { PostEditor } from './PostEditor';
import { useOwnDraft } from './useOwnDraft';

/** Where members share something with the community, and change it later. */
export function GeneralPostForm() {
  const draft = useOwnDraft();
  const edges = useScreenEdges();
  return <SafeAreaView edges={edges} style={styles.screen}>{draft && <PostEditor draft={draft} />}</SafeAreaView>;
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: COLORS.white } });
