/*
 * Shows the explanation as a pager that its parent controls: the current step arrives as a prop,
 * and both the button and a swipe report a new one through `onStep`. Scroll offsets are turned
 * into page numbers, and two refs tell a scroll begun by the button from one made by a finger,
 * without causing a render. On the last step the button calls `onComplete` instead of scrolling.
 */
import { useEffect, useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { FullWidthRoundButton } from '@/components/FullWidthRoundButton';
import { LiveText } from '@/components/LiveText';
import { Picture } from '@/components/Picture';
import { useTranslation } from '@/i18n/i18n';
import { purposeChanged } from '@/platform/latePress';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

interface Props {
  /** Counted from 0. */
  step: number;
  onStep: (step: number) => void;
  onComplete: () => void;
}

/**
 * The pages, the dots and the last step all follow from this list, so a new entry needs no other
 * change here.
 */
const steps = [
  { text: 'onboarding.screen1', picture: 'post_onboarding_1' },
  { text: 'onboarding.screen2', picture: 'post_onboarding_2' },
  { text: 'onboarding.screen3', picture: 'post_onboarding_3' },
] as const;

/**
 * Used both as the frame's padding and to compute the page width, so the two cannot drift apart.
 */
const MARGIN = 16;

/** Three pages that explain what reviews are good for. The button or a swipe turns them. */
export function ReviewOnboarding({ step, onStep, onComplete }: Props) {
  const { t } = useTranslation('post');
  const window = useWindowDimensions();
  const pages = useRef<ScrollView>(null);
  // The page seen by the latest scroll event. It may differ from `step` while the button is
  // scrolling.
  const shownPage = useRef(0);
  /** The page to which the button is scrolling. Pages on the way there are ignored. A touch stops the scrolling. */
  const target = useRef<number>(undefined);

  // The frame is padded on both sides: a window 390 wide gives pages of 358.
  const pageWidth = window.width - 2 * MARGIN;
  // The height limits the picture on wide windows: 390 by 844 gives 312, but 844 by 390 gives
  // 175.5.
  const pictureSize = Math.min(0.8 * window.width, 0.45 * window.height);
  // A step outside the list falls back to the first page.
  const { text, picture } = steps[step] ?? steps[0];
  const isLast = step === steps.length - 1;

  useEffect(() => {
    const data = { screen_name: screens.reviewPost, trigger_type: 'manual' };
    void sendEvent({ event: EVENT_NAMES.post.openOnboarding, data });
  }, []);

  const next = () => {
    if (isLast) {
      onComplete();
      return;
    }
    purposeChanged();
    // Must be set before the scrolling starts, because `updateStep` reads it at the first page
    // change.
    target.current = step + 1;
    pages.current?.scrollTo({ x: target.current * pageWidth, animated: true });
    onStep(target.current);
  };
  // A page counts as turned once more than half of it has passed: with pages of 358, offset 170 is
  // page 0 and offset 200 is page 1.
  const updateStep = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const page = Math.round(nativeEvent.contentOffset.x / pageWidth);
    if (page === shownPage.current) return;
    shownPage.current = page;
    // Two quick presses on page 0 make 2 the target. Page 1 then passes unreported, as reporting
    // it would set the step back, and page 2 clears the target.
    if (target.current === undefined) onStep(page);
    else if (page === target.current) target.current = undefined;
  };

  return (
    <ScrollView contentContainerStyle={styles.frame}>
      <CustomText accessibilityRole="header" style={styles.heading}>
        {t('onboarding.header')}
      </CustomText>
      <LiveText style={styles.text}>{t(text)}</LiveText>
      <ScrollView
        decelerationRate="fast"
        horizontal
        onScroll={updateStep}
        onTouchStart={() => {
          // An interrupted scroll may never reach its target, and swipes would then go unreported.
          target.current = undefined;
        }}
        pagingEnabled
        ref={pages}
        scrollEventThrottle={16}
        showsHorizontalScrollIndicator={false}
        style={{ width: pageWidth, flexGrow: 0 }}
      >
        {/* All pages have the picture of the current step. */}
        {steps.map((page) => (
          <View key={page.text} style={[styles.page, { width: pageWidth }]}>
            <Picture name={picture} style={{ width: pictureSize, height: pictureSize }} />
          </View>
        ))}
      </ScrollView>
      <View style={styles.dots}>
        {steps.map((page, index) => (
          <View key={page.text} style={[styles.dot, index === step && styles.currentDot]} />
        ))}
      </View>
      <FullWidthRoundButton onPress={next} text={t(isLast ? 'postHeader' : 'next')} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  frame: { flexGrow: 1, alignItems: 'center', gap: 16, padding: MARGIN },
  heading: { fontFamily: FONTS.Montserrat[700], fontSize: 24, lineHeight: 30, color: COLORS.liquorice.p100 },
  // Always has room for two lines, so that the pictures do not move.
  text: { minHeight: 48, fontSize: 16, lineHeight: 24, textAlign: 'center', color: COLORS.liquorice.p100 },
  page: { alignItems: 'center' },
  dots: { flexDirection: 'row', gap: 8, marginBottom: 8 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: COLORS.liquorice.p50 },
  currentDot: { backgroundColor: COLORS.liquorice.p100 },
});
