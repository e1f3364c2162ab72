import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { BackHeader } from '@/components/BackHeader';
import { CustomText } from '@/components/CustomText';
import type { Copy } from '@/i18n/copy';
import { useTexts } from '@/i18n/useTexts';
import type { ScreenProps } from '@/navigation/routes';
import { getEntry } from '@/state/getEntry';

type Labels = Copy['sustainabilityLabels']['dish'];

/** Explains all sustainability labels for dishes, products or listings. */
export function SustainabilityInformation({ route }: Pick<ScreenProps<'SustainabilityInformation'>, 'route'>) {
  const { type = '', screen } = route.params ?? {};
  const { header, infoHeading, sustainabilityLabels } = useTexts();
  const heading = getEntry<string>(infoHeading, type);
  const labels = getEntry<Labels>(sustainabilityLabels, type) ?? [];
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <BackHeader screen={screen} title={header} />
      <ScrollView contentContainerStyle={styles.page} showsVerticalScrollIndicator={false}>
        {heading && <CustomText style={styles.text}>{heading}</CustomText>}
        {labels.map(({ label, description }) => (
          <View key={label} style={styles.label}>
            <CustomText accessibilityRole="header" style={styles.text}>
              #{label}
            </CustomText>
            <CustomText style={[styles.text, styles.description]}>{description}</CustomText>
          </View>
        ))}
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  page: { gap: 32, padding: 16 },
  label: { gap: 8 },
  text: { fontFamily: FONTS.Montserrat[600], fontSize: 16, lineHeight: 24, color: COLORS.liquorice.p100 },
  description: { color: COLORS.liquorice.p70 },
});
