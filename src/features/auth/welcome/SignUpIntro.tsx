/*
 * Plays a muted full-screen video and lets a headline, a sentence and a button appear over it one
 * after another. `useFades` owns the three opacities and their timing, and a touch anywhere on the
 * overlay ends the waiting. As soon as the screen mounts, it reports the view and stores that the
 * intro has been seen. The button then hands over to `NavigationService`, which resets to the
 * feed.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { Animated, StatusBar, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { setItem, STORAGE_KEYS } from '@/app/storage';
import welcomeVideo from '@/assets/sheep-optimised.mp4';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import { NavigationService } from '@/navigation/NavigationService';
import { Video } from '@/platform/video';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { useFades } from './useFades';

/** Welcomes a new installation, once, and leads into the app. */
export function SignUpIntro() {
  const { t } = useTranslation();
  // The bottom padding of the overlay is at least 56: an inset of 34 gives 24 + 34 = 58, while an
  // inset of 0 stays at 56.
  const { top, bottom } = useSafeAreaInsets();
  // Feeds `headlineSize`: a height of 568 gives 31, and from 684 upwards the size stays at 38.
  const { height } = useWindowDimensions();
  // The order of the delays has to match the names taken from `opacities` below. Each fade lasts
  // 800 ms, so the button is fully visible after 8.8 seconds. `useFades` reads the array on the
  // first render only, so a new literal on each render does not restart anything.
  const { opacities, showAll } = useFades([3000, 6000, 8000]);
  const [headline, sentence, button] = opacities;

  useEffect(() => {
    void sendEvent({ event: EVENT_NAMES.auth.viewSignUpIntro, data: {} });
    // Stored on mount and not on the button press, so leaving the app halfway through the intro
    // counts as having seen it.
    void setItem(STORAGE_KEYS.isSignUpSeen, true);
  }, []);

  return (
    <View style={styles.screen}>
      <StatusBar hidden />
      <Video fit="cover" muted playsInBackground source={welcomeVideo} style={StyleSheet.absoluteFill} />
      <LinearGradient
        colors={['#00000000', '#00000000', '#00000044', '#00000066']}
        locations={[0, 0.5, 0.8, 1]}
        style={StyleSheet.absoluteFill}
      />
      <View
        // Notices a touch without taking it away from the button.
        onStartShouldSetResponderCapture={() => {
          // Runs at every touch. The new fades have no delay and start from the current opacity,
          // so what is already visible does not flicker.
          showAll();
          return false;
        }}
        style={[styles.overlay, { paddingTop: 20 + top, paddingBottom: Math.max(56, 24 + bottom) }]}
      >
        <Animated.View style={{ opacity: headline }}>
          <CustomText accessibilityRole="header" style={[styles.headline, { fontSize: headlineSize(height) }]}>
            {t('signUp.intro.headline')}
          </CustomText>
        </Animated.View>
        <View>
          <Animated.View style={{ opacity: sentence }}>
            <CustomText style={styles.sentence}>{t('signUp.intro.subtitle.sheep')}</CustomText>
          </Animated.View>
          <Animated.View style={{ opacity: button }}>
            <Button
              contentStyle={styles.textFirst}
              icon="arrow-right"
              onPress={NavigationService.resetToFeed}
              text={t('signUp.intro.continueButton')}
            />
          </Animated.View>
        </View>
      </View>
    </View>
  );
}

/** Smaller on short phones, so that a long headline leaves room for the button. */
const headlineSize = (height: number) => Math.min(38, Math.floor(height / 18));

/** Keeps white words readable wherever the picture is light. */
const shadow = {
  textShadowColor: '#00000040',
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 8,
};

/**
 * `shadow` has to be declared above, since it is spread while the module loads. In `sentence` the
 * own `textShadowColor` must follow the spread, or the lighter colour would win.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.black },
  overlay: { flex: 1, justifyContent: 'space-between', paddingHorizontal: 16 },
  headline: {
    width: '85%',
    fontFamily: FONTS.Montserrat[800],
    color: COLORS.white,
    ...shadow,
  },
  sentence: {
    width: '82%',
    marginBottom: 32,
    fontFamily: FONTS.Montserrat[600],
    lineHeight: 21,
    color: COLORS.white,
    ...shadow,
    // Darker, since the small text may lie over the sheep in the video.
    textShadowColor: '#000000c0',
  },
  textFirst: { flexDirection: 'row-reverse' },
});
