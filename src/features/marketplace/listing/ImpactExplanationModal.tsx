import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { Header } from '@/components/Header';
import { CloseIcon } from '@/components/icons/CloseIcon';
import { useTranslation } from '@/i18n/i18n';
import { Modal } from '@/platform/modal';

interface Props {
  /** What it says depends on who asks. */
  textKey: 'helperBodyForBuyer' | 'helperBodyForNPO' | 'helperBodyForSeller';
  handleClose: () => void;
}

/** What a price's impact is. Mount it while it is open. */
export function ImpactExplanationModal({ textKey, handleClose }: Props) {
  const { t } = useTranslation();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Modal animationType="slide" onRequestClose={handleClose} visible>
      <View style={[styles.page, { paddingTop: top }]}>
        <Header
          leftComponent={
            <Pressable
              accessibilityLabel={t('moreActions.close')}
              accessibilityRole="button"
              onPress={handleClose}
              style={styles.close}
            >
              <CloseIcon height={24} width={24} />
            </Pressable>
          }
        />
        <ScrollView contentContainerStyle={[styles.words, { paddingBottom: bottom + 16 }]}>
          <CustomText accessibilityRole="header" style={styles.title}>
            {t('salesPostForm.helperTitle')}
          </CustomText>
          <CustomText style={styles.text}>{t(`salesPostForm.${textKey}`)}</CustomText>
        </ScrollView>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLORS.white },
  close: { width: 48, height: 48, justifyContent: 'center' },
  words: { gap: 12, paddingHorizontal: 16, paddingTop: 8 },
  title: { fontFamily: FONTS.Montserrat[600], fontSize: 20, lineHeight: 28 },
  text: { lineHeight: 22 },
});
