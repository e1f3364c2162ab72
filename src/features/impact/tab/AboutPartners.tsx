/*
 * Shows translated paragraphs about the partners, with a map between the second and the third. It
 * takes no props and holds no state.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { Picture } from '@/components/Picture';
import { useTranslation } from '@/i18n/i18n';

import { SectionTitle } from './SectionTitle';

/** Who gets the credits, and where in the world they are. */
export function AboutPartners() {
  const { t } = useTranslation('challenge.partners');
  return (
    <View>
      <SectionTitle>{t('title')}</SectionTitle>
      <CustomText style={styles.text}>{t('desc1')}</CustomText>
      <CustomText style={styles.text}>{t('desc2')}</CustomText>
      <Picture name="partners_map" resizeMode="cover" style={styles.map} />
      <CustomText style={styles.text}>{t('desc3')}</CustomText>
    </View>
  );
}

/**
 * The side padding sits on the texts and not on the container, so that the map can reach both
 * edges of the screen.
 */
const styles = StyleSheet.create({
  text: { marginBottom: 12, paddingHorizontal: 16, lineHeight: 20, color: COLORS.liquorice.p100 },
  map: { width: '100%', height: 200, marginBottom: 12 },
});
