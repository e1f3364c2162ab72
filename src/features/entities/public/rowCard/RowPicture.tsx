/*
 * Shows the picture of a record or, if there is none, a placeholder icon on a grey ground. Square
 * and round pictures take up the same height, so rows of different kinds line up.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { OptimizedImage } from '@/components/OptimizedImage';
import { Picture, type PictureName } from '@/components/Picture';
import type { PictureReference } from '@/state/records/image';

interface Props {
  image?: PictureReference | null;
  placeholder: PictureName;
  isRound?: boolean;
}

/** The picture of a row. Screen readers skip it, since the text beside it says the same. */
export function RowPicture({ image, placeholder, isRound = false }: Props) {
  // The image may be the path itself or an object that holds it. With null, undefined or an empty
  // path, the placeholder is shown.
  const path = typeof image === 'string' ? image : image?.path;
  return (
    <View aria-hidden style={[styles.ground, isRound ? styles.circle : styles.square]}>
      {path ? (
        <OptimizedImage path={path} style={styles.picture} />
      ) : (
        <Picture name={placeholder} style={isRound ? styles.smallIcon : styles.icon} />
      )}
    </View>
  );
}

/**
 * The circle is 62 high with a margin of 9 above and below, which makes 80 like the square. Its
 * right margin is 0 because the lines of the row bring their own padding.
 */
const styles = StyleSheet.create({
  ground: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: COLORS.liquorice.p50 },
  square: { width: 80, height: 80 },
  circle: { width: 62, height: 62, margin: 9, marginRight: 0, borderRadius: 31 },
  picture: { width: '100%', height: '100%' },
  icon: { width: 50, height: 50 },
  smallIcon: { width: 40, height: 40 },
});
