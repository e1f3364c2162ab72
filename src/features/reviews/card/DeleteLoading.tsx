/*
 * Draws a half-transparent layer with a spinner and a line of text, worded differently for general
 * posts and reviews.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { Loading } from '@/components/Loading';
import { useTranslation } from '@/i18n/i18n';

/** Lies over a card, and catches its presses, while its post is being deleted. */
export function DeleteLoading({ isGeneralPost }: { isGeneralPost: boolean }) {
  const { t } = useTranslation('review');
  return (
    <View style={styles.cover}>
      <Loading />
      <CustomText style={styles.text}>{t(isGeneralPost ? 'deletingGeneralPost' : 'deletingReview')}</CustomText>
    </View>
  );
}

/**
 * The absolute position with `inset: 0` stretches the layer over its parent, whatever the height.
 * It has to come after its siblings there, as later views lie on top and receive the touches
 * first.
 */
const styles = StyleSheet.create({
  cover: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 16,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  text: { fontFamily: FONTS.Montserrat[600], color: COLORS.white, textAlign: 'center' },
});
