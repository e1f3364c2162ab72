import { Pressable, StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { VerifiedIcon } from '@/components/icons/VerifiedIcon';

interface Props {
  onPress: () => void;
  children: string;
}

/** The name of the dish or product that a review is about. A press opens its page. */
export const EntityName = ({ isVerified, onPress, children }: Props & { isVerified?: boolean }) => (
  <Pressable accessibilityRole="button" onPress={onPress} style={styles.name}>
    {isVerified && <VerifiedIcon color={COLORS.omnivore} height={14} style={styles.mark} width={14} />}
    <CustomText numberOfLines={3} style={styles.nameText}>
      {children}
    </CustomText>
  </Pressable>
);

/** The brand or restaurant, below the name of the dish or product. */
export const EntityLink = ({ onPress, children }: Props) => (
  <Pressable accessibilityRole="button" onPress={onPress} style={styles.link}>
    <CustomText numberOfLines={1} style={styles.linkText}>
      {children}
    </CustomText>
  </Pressable>
);

const styles = StyleSheet.create({
  name: { flexDirection: 'row', gap: 4 },
  // Puts the check mark in the middle of the first line.
  mark: { marginTop: 4 },
  nameText: {
    flexShrink: 1,
    // Otherwise browsers make the name as wide as its longest word.
    minWidth: 0,
    fontFamily: FONTS.Montserrat[600],
    fontSize: 16,
    lineHeight: 22,
    color: COLORS.liquorice.p100,
  },
  link: { minHeight: 32, justifyContent: 'center', marginBottom: -6 },
  linkText: { lineHeight: 20, color: COLORS.ocean.p100 },
});
