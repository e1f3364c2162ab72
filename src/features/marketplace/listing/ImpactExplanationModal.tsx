/*
 * Shows a translated title and one of three explanations in a scrollable page. It keeps no open
 * state of its own: the parent mounts it, and `handleClose` has to make the parent unmount it
 * again.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { PageModal } from '@/components/PageModal';
import { useTranslation } from '@/i18n/i18n';

interface Props {
  /**
   * The last part of a key under `salesPostForm`. The union keeps the composed key within the
   * three known texts, so a new audience needs a new member here.
   */
  textKey: 'helperBodyForBuyer' | 'helperBodyForNPO' | 'helperBodyForSeller';
  handleClose: () => void;
}

/** Explains the part of a price that goes to Impact, the donation programme. Mount it only while it is open. */
export function ImpactExplanationModal({ textKey, handleClose }: Props) {
  const { t } = useTranslation();
  // The inset is added to the padding of the scrolled content, so the last line can be scrolled
  // clear of the bottom edge: an inset of 34 gives 50.
  const { bottom } = useSafeAreaInsets();
  return (
    <PageModal onClose={handleClose}>
      <ScrollView contentContainerStyle={[styles.words, { paddingBottom: bottom + 16 }]}>
        <CustomText accessibilityRole="header" style={styles.title}>
          {t('salesPostForm.helperTitle')}
        </CustomText>
        <CustomText style={styles.text}>{t(`salesPostForm.${textKey}`)}</CustomText>
      </ScrollView>
    </PageModal>
  );
}

const styles = StyleSheet.create({
  words: { gap: 12, paddingHorizontal: 16, paddingTop: 8 },
  title: { fontFamily: FONTS.Montserrat[600], fontSize: 20, lineHeight: 28 },
  text: { lineHeight: 22 },
});
