/*
 * Draws a link with an icon that opens a user's store. It navigates by an in-app path, which
 * `navigateFromURL` resolves, and not by the name of a screen.
 */
import { Pressable, StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { useTranslation } from '@/i18n/i18n';
import { navigateFromURL } from '@/navigation/navigateFromURL';
import { useAppNavigation } from '@/navigation/useAppNavigation';

import { CustomText } from './CustomText';
import { StorefrontIcon } from './icons/StorefrontIcon';

export function GoToStoreButton({ username }: { username?: string }) {
  const { t } = useTranslation('profile.store');
  const navigation = useAppNavigation();
  // Has to stay below the hooks, which React needs in the same order on every render, even if the
  // name arrives later. An empty name also draws nothing.
  if (!username) return null;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => navigateFromURL(navigation, `/users/${encodeURIComponent(username)}/store`)}
      style={styles.button}
    >
      <StorefrontIcon color={COLORS.tangerine.p100} size={18} />
      <CustomText style={styles.label}>{t('goToStore')}</CustomText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { minHeight: 44, flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 5 },
  label: { flexShrink: 1, fontFamily: FONTS.Montserrat[600], color: COLORS.tangerine.p100 },
});
