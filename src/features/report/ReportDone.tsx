import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { FullWidthButton } from '@/components/FullWidthButton';
import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { useTranslation } from '@/i18n/i18n';
import { leaveScreen } from '@/navigation/leaving';
import type { ScreenProps } from '@/navigation/routes';

import { OfferToBlockMember } from './OfferToBlockMember';
import { getUserFromReportItem, parseReportedItem } from './reportedItem';
import { parseReportType } from './reportReasons';

/** Thanks the member for a report, and leads back to the screen where it began. */
export function ReportDone({ navigation, route }: ScreenProps<'ReportDone'>) {
  const { t } = useTranslation('reportDone');
  const item = parseReportedItem(route.params?.item);
  const type = parseReportType(route.params?.type);

  const close = () => {
    if (!navigation.isFocused()) return true;
    // Closes all screens of this report, back to the one from which it was opened.
    const { index, routes } = navigation.getState();
    const first = routes.findLastIndex(({ name }) => name === 'Report');
    if (first > 0) navigation.pop(index - first + 1);
    else leaveScreen(navigation);
    return true;
  };
  useAndroidBackButton(close);

  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <CustomText accessibilityRole="header" style={styles.title}>
          {t('title')}
        </CustomText>
        <CustomText style={styles.text}>{t(type === 'user' ? 'userText' : 'text')}</CustomText>
        <FullWidthButton onPress={close} text={t('done')} />
        <OfferToBlockMember user={getUserFromReportItem(item, type)} />
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
  title: { fontFamily: FONTS.Montserrat[700], fontSize: 20, lineHeight: 28, textAlign: 'center' },
  text: { marginVertical: 16, lineHeight: 20, textAlign: 'center' },
});
