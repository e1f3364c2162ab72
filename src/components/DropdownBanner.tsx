import FontAwesome5 from '@expo/vector-icons/FontAwesome5';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';

import { CustomText } from './CustomText';
import { BannerCard } from './flash/BannerCard';
import { Loading } from './Loading';

interface Props {
  message: string;
  /** Ends the message in bold letters. */
  boldText?: string;
  numberOfLines?: number;
  /** A glyph of FontAwesome 5. */
  icon?: string;
  /** "regular" or "light"; a glyph is solid without it. */
  iconStyle?: string;
  iconSize?: number;
  iconColor?: string;
  isLoading?: boolean;
  spinnerSize?: number;
  spinnerColor?: string;
}

/** Some callers name the bin as the older FontAwesome does. */
const glyphOf = (icon: string): string => (icon === 'trash-o' ? 'trash-alt' : icon);

/** What a flash message says of something under way or done. */
export function DropdownBanner({
  message,
  boldText = '',
  numberOfLines = 1,
  icon,
  iconStyle,
  iconSize = 0,
  iconColor = COLORS.liquorice.p100,
  isLoading = false,
  spinnerSize,
  spinnerColor = COLORS.liquorice.p100,
}: Props) {
  return (
    <BannerCard style={styles.card}>
      <View style={styles.sign}>
        {icon && (
          <FontAwesome5
            color={iconColor}
            light={iconStyle === 'light'}
            name={glyphOf(icon)}
            regular={iconStyle === 'regular'}
            size={iconSize || 18}
            solid={!iconStyle}
          />
        )}
        {isLoading && <Loading color={spinnerColor} size={spinnerSize} />}
      </View>
      <CustomText numberOfLines={numberOfLines} style={styles.message}>
        {message} <CustomText style={styles.bold}>{boldText}</CustomText>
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
