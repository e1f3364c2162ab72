/*
 * Shows a title, a body and an optional footer over a dimmed page until somebody taps or goes
 * back. Visibility lives in the store, not here: setting `displayModal.show` to true opens the
 * message, and closing dispatches false, which comes back through the selector and hides the
 * modal.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { FONTS } from '@/app/constants/fonts';
import { useTranslation } from '@/i18n/i18n';
import { Modal } from '@/platform/modal';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { displayModalAction } from '@/state/ui/reducer';

import { CustomText } from './CustomText';

interface Props {
  title?: string;
  body?: string;
  /**
   * Left out when missing or empty, unlike title and body, whose text elements are drawn even
   * without content and still take part in the card's `gap`.
   */
  footer?: string;
}

/** A message in the middle of the screen. Mount only one at a time: one switch in the store opens them all. */
export function CustomModal({ title, body, footer }: Props) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isShown = useAppSelector((state) => state.ui.displayModal.show);
  const close = () => dispatch(displayModalAction({ show: false }));

  // The `Pressable` comes after the dimmed page and fills the modal, so it receives the touches; a
  // button or link put into the card would not react.
  return (
    <Modal animationType="fade" onRequestClose={close} statusBarTranslucent transparent visible={isShown}>
      <View style={styles.dimming} tabIndex={-1}>
        <View accessibilityRole="alert" style={styles.card}>
          <CustomText style={styles.title}>{title}</CustomText>
          <CustomText style={styles.body}>{body}</CustomText>
          {Boolean(footer) && <CustomText>{footer}</CustomText>}
        </View>
      </View>
      {/* Above everything: a tap anywhere closes the message. */}
      <Pressable
        accessibilityLabel={t('app.ok')}
        accessibilityRole="button"
        onPress={close}
        style={StyleSheet.absoluteFill}
      />
    </Modal>
  );
}

const styles = StyleSheet.create({
  dimming: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.5)' },
  card: {
    width: '80%',
    gap: 10,
    padding: 25,
    backgroundColor: config.colors.white,
    borderRadius: 20,
    boxShadow: '0 2px 4px rgba(0,0,0,0.25)',
  },
  title: { fontFamily: FONTS.Montserrat[600] },
  body: { color: config.colors.grey },
});
