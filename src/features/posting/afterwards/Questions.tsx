import { type ReactNode, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { FormScroll } from '@/components/forms/FormScroll';
import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useAskBeforeLeaving } from '@/navigation/useAskBeforeLeaving';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { givenAnswers } from './answers';
import { leaveQuestions } from './leaveQuestions';
import { OptionalHeader } from './OptionalHeader';

interface Props {
  introduction: string;
  /** Whether the answers cannot be sent yet. */
  isBusy?: boolean;
  children: ReactNode;
}

/** The frame of the questions that follow a review. Every way out, even the back button, leads to the feed. */
export function Questions({ introduction, isBusy = false, children }: Props) {
  const { t } = useTranslation('post.optionals');
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const hasAnswers = useAppSelector(({ reviews }) => givenAnswers(reviews.post.providedInfo) !== undefined);

  /** False after a reload of the page, since the store no longer has the review. */
  const hasReview = useAppSelector(({ reviews }) => Boolean(reviews.post.type));

  useEffect(() => {
    void sendEvent({ event: EVENT_NAMES.post.reachReviewStep, data: { step: 'optionals' } });
  }, []);

  const leave = (withAnswers: boolean) => {
    // After the first press, the feed has replaced this screen.
    if (navigation.isFocused()) dispatch(leaveQuestions({ withAnswers }));
    return true;
  };
  const skip = () => leave(false);
  useAndroidBackButton(skip);
  // There is no question here: a swipe or a link does the same as "Skip".
  useAskBeforeLeaving(hasReview, skip);

  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <OptionalHeader
        canSkip={!hasAnswers}
        isBusy={isBusy}
        onSkip={skip}
        onSubmit={() => isBusy || leave(true)}
        title={t('tellUsMore')}
      />
      <FormScroll contentContainerStyle={styles.questions}>
        {Boolean(introduction) && <CustomText style={styles.introduction}>{introduction}</CustomText>}
        {children}
      </FormScroll>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  questions: { gap: 24, padding: 16, paddingBottom: 120 },
  introduction: { fontSize: 16, lineHeight: 24, color: COLORS.liquorice.p100 },
});
