/*
 * Draws a static, greyed-out imitation of a review form, hidden from screen readers, and lays the
 * invitation to sign up over its lower part.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CameraIcon } from '@/components/icons/CameraIcon';
import { StarIcon } from '@/components/icons/StarIcon';
import { SignUpPrompt } from '@/features/auth/public/SignUpPrompt';

/**
 * Used for the icons as well as in the styles, so that stars and bars share one colour and differ
 * only in opacity.
 */
const grey = COLORS.liquorice.p30;

/** Shown to visitors: the outlines of a form, and an invitation to sign up. */
export const LoggedOutView = () => (
  <ScrollView contentContainerStyle={styles.page}>
    <View aria-hidden>
      <View style={styles.row}>
        <View style={styles.photo}>
          <CameraIcon color={COLORS.white} height={40} width={40} />
        </View>
        <View style={styles.words}>
          <View style={styles.bar} />
          <View style={[styles.bar, styles.half]} />
        </View>
      </View>
      <View style={[styles.bar, styles.heading]} />
      <View style={[styles.row, styles.stars]}>
        {[1, 2, 3, 4, 5].map((star) => (
          <StarIcon color={grey} height={40} key={star} width={40} />
        ))}
      </View>
    </View>
    <View style={styles.prompt}>
      <SignUpPrompt screen="create_review" />
    </View>
  </ScrollView>
);

/**
 * The outlines are 187 high: 100 for the row with the photo, 15 + 2 × 16 for the heading and 40
 * for the stars. The prompt moves up by 45 % of that, about 84, so its margin must follow when one
 * of these sizes changes.
 */
const styles = StyleSheet.create({
  page: { padding: 16 },
  row: { flexDirection: 'row', gap: 16 },
  photo: {
    width: 100,
    height: 100,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 7,
    backgroundColor: grey,
  },
  words: { flex: 1 },
  bar: { height: 15, backgroundColor: grey },
  half: { width: '50%', marginVertical: 8 },
  heading: { width: '37%', marginVertical: 16, opacity: 0.6 },
  stars: { opacity: 0.45 },
  // Lies over the lower part of the outlines, by 45 % of their height.
  prompt: { marginTop: -84 },
});
