/*
 * Supplies the parts from which the grid cells for brands, collections, dishes, products and
 * restaurants are built. `Cell` draws the square picture and makes everything in it one button;
 * the caller puts either a lone `CellName` below it, or `CellLines` with a title, rating and
 * texts. Sizes follow `cardWidth`, so picture and placeholder scale with the card.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { VerifiedIcon } from '@/components/icons/VerifiedIcon';
import { OptimizedImage } from '@/components/OptimizedImage';
import { OverallRating } from '@/components/OverallRating';
import { Picture, type PictureName } from '@/components/Picture';
import type { PictureReference } from '@/state/records/image';

import { cardWidth } from './cardWidth';

interface Props {
  image?: PictureReference | null;
  placeholder: PictureName;
  onPress: () => void;
  /** Gives the picture a shadow, in cells that have only a picture and a name. */
  isRaised?: boolean;
  children: ReactNode;
}

/** A picture with a few lines below it, all inside one button. */
export function Cell({ image, placeholder, onPress, isRaised = false, children }: Props) {
  // The image is either a path or an object that holds one. A null image, a missing one and an
  // empty path all lead to the placeholder.
  const path = typeof image === 'string' ? image : image?.path;
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={({ pressed }) => pressed && styles.pressed}>
      <View aria-hidden style={[styles.box, isRaised ? styles.raised : styles.flat]}>
        {path ? (
          <OptimizedImage path={path} style={styles.picture} />
        ) : (
          <Picture name={placeholder} style={styles.placeholder} />
        )}
      </View>
      {children}
    </Pressable>
  );
}

/** The name below a raised picture. */
export const CellName = ({ children }: { children: string }) => (
  <CustomText numberOfLines={2} style={[styles.name, styles.nameAlone]}>
    {children}
  </CustomText>
);

/**
 * The padding keeps the lines off the edges of the card; a lone `CellName` goes without it and has
 * a top margin instead.
 */
export const CellLines = ({ children }: { children: ReactNode }) => <View style={styles.lines}>{children}</View>;

/** A name, with a check mark if it is verified. */
export const CellTitle = ({ isChecked, children }: { isChecked: boolean; children: string }) => (
  <View style={styles.title}>
    {isChecked && <VerifiedIcon color={COLORS.ocean.p100} height={14} style={styles.tick} width={14} />}
    <CustomText numberOfLines={2} style={styles.name}>
      {children}
    </CustomText>
  </View>
);

export const CellText = ({ children }: { children: string }) => (
  <CustomText numberOfLines={1} style={styles.text}>
    {children}
  </CustomText>
);

/**
 * The count is one string that starts with two non-breaking spaces, which keep their width and set
 * it apart from the stars.
 */
export const CellRating = ({ stars, count }: { stars?: number; count: number }) => (
  <View style={styles.rating}>
    <OverallRating color={COLORS.nooch.p100} emptyColor={COLORS.liquorice.p50} overall={stars} size={14} spacing={2} />
    <CustomText style={styles.count}>{`\u00A0\u00A0(${count})`}</CustomText>
  </View>
);

/**
 * Used by raised cells only. For dishes and products `VerticalCard` puts the same shadow around
 * the whole card, so their pictures stay flat.
 */
const shadow = '0 1px 5px rgba(97, 97, 97, 0.15)';

/**
 * `overflow: 'hidden'` clips the picture to the rounded corners of its box. A flat box rounds only
 * its top, since the lines continue below it. `flexShrink` lets a long name wrap beside the check
 * mark instead of running out of the row.
 */
const styles = StyleSheet.create({
  pressed: { opacity: 0.8 },
  box: {
    width: cardWidth,
    height: cardWidth,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: COLORS.liquorice.p40,
  },
  raised: { borderRadius: 4, boxShadow: shadow },
  flat: { borderTopLeftRadius: 4, borderTopRightRadius: 4 },
  picture: { width: cardWidth, height: cardWidth },
  placeholder: { width: 0.6 * cardWidth, height: 0.6 * cardWidth },
  lines: { gap: 2, padding: 8 },
  title: { flexDirection: 'row', gap: 4 },
  tick: { marginTop: 3 },
  name: { flexShrink: 1, fontFamily: FONTS.Montserrat[600], lineHeight: 19, color: COLORS.liquorice.p100 },
  nameAlone: { marginTop: 12 },
  text: { fontSize: 12, lineHeight: 17, color: COLORS.liquorice.p80 },
  rating: { flexDirection: 'row', alignItems: 'center' },
  count: { fontFamily: FONTS.Montserrat[600], fontSize: 12, color: COLORS.liquorice.p50 },
});
