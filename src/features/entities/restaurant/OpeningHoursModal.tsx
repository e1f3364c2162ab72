/*
 * Shows a week's opening hours in a card over a dimmed page. The hours are turned into pairs of a
 * day and a text, and each text is split at its commas, so a day with two spans takes two lines.
 * The full-size Pressable comes after the card and therefore lies over it, which is why a press on
 * the card closes the modal too; anything pressable inside the card would not get its touches.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { hoursArrayIntoText, type DayHours } from '@/app/utils/format';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import { Modal } from '@/platform/modal';

interface Props {
  visible: boolean;
  hours: DayHours[];
  /**
   * Called both for a press and for onRequestClose, such as Android's back button. The parent must
   * then set visible to false, since no state is kept here.
   */
  closeModal: () => void;
}

/** The opening hours of the whole week. A press anywhere closes the modal. */
export function OpeningHoursModal({ visible, hours, closeModal }: Props) {
  const { t } = useTranslation();
  return (
    <Modal animationType="fade" onRequestClose={closeModal} statusBarTranslucent transparent visible={visible}>
      <View style={styles.dimming}>
        <View accessibilityRole="alert" style={styles.card}>
          <CustomText accessibilityRole="header" style={styles.title}>
            {t('restaurant.openingHours')}
          </CustomText>
          {hoursArrayIntoText(hours)?.map(([day, text]) => (
            <View key={day} style={styles.row}>
              <CustomText style={styles.day}>{day.toUpperCase()}</CustomText>
              <View style={styles.spans}>
                {text.split(',').map((span) => (
                  <CustomText key={span} style={styles.span}>
                    {/* "12 mn" is short for "12 midnight". */}
                    {span.replaceAll('midnight', 'mn')}
                  </CustomText>
                ))}
              </View>
            </View>
          ))}
        </View>
      </View>
      <Pressable
        accessibilityLabel={t('app.ok')}
        accessibilityRole="button"
        onPress={closeModal}
        style={StyleSheet.absoluteFill}
      />
    </Modal>
  );
}

/**
 * The fixed widths of day and spans keep the two columns aligned from row to row.
 */
const styles = StyleSheet.create({
  dimming: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16, backgroundColor: 'rgba(0,0,0,0.5)' },
  card: { gap: 8, padding: 24, backgroundColor: COLORS.white, borderRadius: 8 },
  title: { marginBottom: 8, fontFamily: FONTS.Montserrat[600], fontSize: 16, textAlign: 'center' },
  row: { flexDirection: 'row', gap: 8 },
  day: { width: 60, fontFamily: FONTS.Montserrat[600], lineHeight: 20 },
  spans: { width: 180 },
  span: { lineHeight: 20 },
});
