import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { secondsToHMS } from '@/app/utils/format';

import { CustomText } from '../CustomText';

interface Props {
  /** In seconds. */
  timeRemaining?: number;
  margin?: number;
}

/** The length of a video, in the corner of its parent. */
export const VideoDuration = ({ timeRemaining = 0, margin = 8 }: Props) => (
  <View pointerEvents="none" style={[styles.box, { right: margin, bottom: margin }]}>
    <CustomText style={styles.time}>{secondsToHMS(timeRemaining)}</CustomText>
  </View>
);

const styles = StyleSheet.create({
  box: { position: 'absolute', paddingHorizontal: 4, borderRadius: 4, backgroundColor: 'rgba(0,0,0,0.5)' },
  time: {
    fontFamily: FONTS.Montserrat[600],
    fontSize: 12,
    lineHeight: 18,
    color: COLORS.white,
    textAlign: 'right',
  },
});
