import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { subjectOf } from '@/services/post/subject';
import { useAppSelector } from '@/state/hooks';

import { PostHeader } from '../public/PostHeader';
import { useReviewStep } from '../shared/useReviewStep';
import { dishes, products } from './itemKinds';
import { ItemList } from './ItemList';

/** The step of a new review that asks for the dish or product, after its restaurant or brand has been chosen. */
export function Step2SelectItem() {
  const post = useAppSelector(({ reviews }) => reviews.post);
  const { goBack } = useReviewStep('item', { stepBefore: 'source' });
  const { _id: sourceId = '' } = subjectOf(post).source ?? {};

  return (
    <SafeAreaView style={styles.screen}>
      <PostHeader handleBack={goBack} showBackButton />
      <KeyboardAvoidingView behavior="padding" style={styles.content}>
        {post.type === 'dish' ? (
          <ItemList key={`dish ${sourceId}`} kind={dishes} sourceId={sourceId} />
        ) : (
          <ItemList key={`product ${sourceId}`} kind={products} sourceId={sourceId} />
        )}
      </KeyboardAvoidingView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  content: { flex: 1 },
});
