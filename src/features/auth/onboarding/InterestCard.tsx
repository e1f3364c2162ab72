import { Image, Pressable, StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import type { InterestRecord } from '@/state/records/interest';

interface Props {
  interest: InterestRecord;
  isSelected: boolean;
  onPress: () => void;
}

export const InterestCard = ({ interest: { name, image }, isSelected, onPress }: Props) => (
  <Pressable
    accessibilityLabel={name}
    accessibilityRole="checkbox"
    aria-checked={isSelected}
    onPress={onPress}
    style={[styles.card, isSelected && styles.selectedCard]}
  >
    {image && <Image resizeMode="contain" source={{ uri: image.path }} style={styles.picture} />}
    <CustomText style={[styles.name, isSelected && styles.selectedName]}>{name}</CustomText>
  </Pressable>
);

const styles = StyleSheet.create({
  card: {
    width: '47%',
    aspectRatio: 1,
    overflow: 'hidden',
    backgroundColor: COLORS.white,
    borderColor: COLORS.liquorice.p30,
    borderRadius: 16,
    borderWidth: 1,
  },
  selectedCard: { backgroundColor: COLORS.tangerine.p100, borderColor: COLORS.tangerine.p100 },
  picture: { position: 'absolute', top: '25%', left: '50%', right: 0, bottom: 0 },
  name: { padding: 12, paddingRight: 0, fontFamily: FONTS.Montserrat[600], fontSize: 17, color: COLORS.black },
  selectedName: { color: COLORS.white },
});
