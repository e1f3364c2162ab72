import { Pressable, StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { OptimizedImage } from '@/components/OptimizedImage';
import type { PictureReference } from '@/state/records/image';

interface Props {
  name: string;
  image?: PictureReference;
  details?: string;
  onPress: () => void;
  testID?: string;
}

/** A dish or product that a review can be about. */
export function ItemCard({ name, image, details, onPress, testID }: Props) {
  const path = typeof image === 'string' ? image : image?.path;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      testID={testID}
    >
      <View aria-hidden>
        <OptimizedImage path={path || config.placeholderImage} style={styles.picture} />
      </View>
      <View style={styles.lines}>
        <CustomText numberOfLines={2} style={styles.name}>
          {name}
        </CustomText>
        {Boolean(details) && (
          <CustomText numberOfLines={1} style={styles.details}>
            {details}
          </CustomText>
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { minHeight: 64, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  pressed: { backgroundColor: COLORS.liquorice.p20 },
  picture: { width: 48, height: 48, borderRadius: 4, backgroundColor: COLORS.liquorice.p40 },
  lines: { flex: 1 },
  name: { fontSize: 16, lineHeight: 20, color: COLORS.liquorice.p100 },
  details: { fontSize: 12, lineHeight: 17, color: COLORS.liquorice.p80 },
});
