import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { OptimizedImage } from '@/components/OptimizedImage';
import { Picture, type PictureName } from '@/components/Picture';

interface Props {
  imagePath?: string;
  placeholder: PictureName;
  placeholderID?: string;
  name: string;
  /** Lines below the name. */
  children: ReactNode;
  onPress: () => void;
}

/** A restaurant or brand that the search has found. */
export const ResultCard = ({ imagePath, placeholder, placeholderID, name, children, onPress }: Props) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.card, pressed && styles.pressed]}
  >
    <View aria-hidden style={styles.frame}>
      {imagePath ? (
        <OptimizedImage path={imagePath} style={styles.picture} />
      ) : (
        <View testID={placeholderID}>
          <Picture name={placeholder} style={styles.icon} />
        </View>
      )}
    </View>
    <View style={styles.lines}>
      <CustomText numberOfLines={2} style={styles.name}>
        {name}
      </CustomText>
      {children}
    </View>
  </Pressable>
);

export const ResultLine = ({ children, lines = 1 }: { children: ReactNode; lines?: number }) => (
  <CustomText numberOfLines={lines} style={styles.line}>
    {children}
  </CustomText>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: -8,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 8,
  },
  pressed: { backgroundColor: COLORS.liquorice.p20 },
  frame: {
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: COLORS.liquorice.p50,
  },
  picture: { width: 64, height: 64 },
  icon: { width: 42, height: 42 },
  lines: { flex: 1, gap: 2 },
  name: { fontFamily: FONTS.Montserrat[600], fontSize: 16, lineHeight: 20, color: COLORS.liquorice.p100 },
  line: { fontSize: 12, lineHeight: 17, color: COLORS.liquorice.p80 },
});
