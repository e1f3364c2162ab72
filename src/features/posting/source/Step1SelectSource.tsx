import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FormScroll } from '@/components/forms/FormScroll';
import { useIsCramped } from '@/components/useIsCramped';
import { useTranslation } from '@/i18n/i18n';
import { useAppSelector } from '@/state/hooks';

import { PostHeader } from '../public/PostHeader';
import { StepQuestion } from '../shared/StepQuestion';
import { useReviewStep } from '../shared/useReviewStep';
import { SelectBrand } from './SelectBrand';
import { SelectRestaurant } from './SelectRestaurant';

/** The step of a new review that asks for the restaurant of a dish, or the brand of a product. */
export function Step1SelectSource() {
  const { t } = useTranslation('post.selectSource');
  const type = useAppSelector(({ reviews }) => reviews.post.type);
  const isCramped = useIsCramped();
  const { goBack } = useReviewStep('source', { stepBefore: 'media' });

  return (
    <SafeAreaView style={styles.screen}>
      <PostHeader handleBack={goBack} showBackButton />
      <FormScroll contentContainerStyle={styles.content}>
        {!isCramped && <StepQuestion>{t(type === 'dish' ? 'whichRestaurant' : 'whichBrand')}</StepQuestion>}
        {type === 'dish' && <SelectRestaurant />}
        {type === 'product' && <SelectBrand />}
      </FormScroll>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  content: { gap: 12, paddingHorizontal: 16, paddingBottom: 32 },
});
