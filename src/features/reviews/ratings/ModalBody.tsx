/*
 * Lays a half-transparent ground over the space it gets and centres a white box with an optional
 * title bar and the children on it. The box has no press handler, so a tap on it falls through to
 * the `Pressable` around it and closes the modal too, unless a child handles the press itself.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type DimensionValue } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';

interface Props {
  closeModal: () => void;
  /**
   * Left out or empty, there is no title bar.
   */
  title?: string;
  width?: DimensionValue;
  /**
   * Without it the box is as high as its content.
   */
  height?: DimensionValue;
  /**
   * The box clips its content, so the title's grey ground follows these corners.
   */
  borderRadius?: number;
  children: ReactNode;
}

/** A box in the middle of the dimmed screen; a tap anywhere closes it. */
export const ModalBody = ({ closeModal, title = '', width = '75%', height, borderRadius = 4, children }: Props) => (
  <Pressable onPress={closeModal} style={styles.page} testID="modal-body">
    <View style={[styles.box, { width, height, borderRadius }]}>
      {title !== '' && <CustomText style={styles.title}>{title}</CustomText>}
      {children}
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.5)' },
  box: { backgroundColor: COLORS.white, overflow: 'hidden' },
  title: {
    paddingHorizontal: 12,
    paddingVertical: 8,
    backgroundColor: config.colors.lightGrey,
    fontFamily: FONTS.Montserrat[600],
    fontSize: 16,
  },
});
