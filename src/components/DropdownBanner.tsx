import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { gapBetween, joinWords } from '@/i18n/joinWords';

import { CustomText } from './CustomText';
import { BannerCard } from './flash/BannerCard';
import { DeleteIcon } from './icons/DeleteIcon';
import { VerifiedIcon } from './icons/VerifiedIcon';
import { Loading } from './Loading';
import { useAnnouncement } from './useAnnouncement';

const icons = { 'check-circle': VerifiedIcon, 'trash-alt': DeleteIcon };

/** The thickness of the lines of an icon that is not filled. */
const lines = { regular: 2, light: 1 };

interface Props {
  message: string;
  /** Ends the message in bold letters. */
  boldText?: string;
  numberOfLines?: number;
  icon?: keyof typeof icons;
  /** Draws only the outline of the icon; by default the icon is filled. */
  iconStyle?: keyof typeof lines;
  iconSize?: number;
  iconColor?: string;
  isLoading?: boolean;
  spinnerSize?: number;
  spinnerColor?: string;
}

/** The content of a flash message that says what the app is doing, or has done. */
export function DropdownBanner({
  message,
  boldText = '',
  numberOfLines = 1,
  icon,
  iconStyle,
  iconSize = 18,
  iconColor = COLORS.liquorice.p100,
  isLoading = false,
  spinnerSize,
  spinnerColor = COLORS.liquorice.p100,
}: Props) {
  useAnnouncement(joinWords(message, boldText));
  const Icon = icon && icons[icon];
  const look = iconStyle ? { color: 'none', stroke: iconColor, strokeWidth: lines[iconStyle] } : { color: iconColor };
  return (
    <BannerCard style={styles.card}>
      <View style={styles.sign}>
        {Icon && <Icon {...look} height={iconSize} width={iconSize} />}
        {isLoading && <Loading color={spinnerColor} size={spinnerSize} />}
      </View>
      <CustomText numberOfLines={numberOfLines} style={styles.message}>
        {message + gapBetween(message, boldText)}
        <CustomText style={styles.bold}>{boldText}</CustomText>
      </CustomText>
    </BannerCard>
  );
}

const styles = StyleSheet.create({
  card: { minHeight: 60, paddingHorizontal: 8, paddingVertical: 10 },
  sign: { flex: 1, alignItems: 'center', gap: 8 },
  message: { flex: 9, paddingLeft: 8 },
  bold: { fontFamily: FONTS.Montserrat[600] },
});
