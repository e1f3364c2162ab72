/*
 * Shows one hashtag in a search card: a sign on the left, the tag in lower case and the number of
 * posts beside it. The parent decides what a press does.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import { counted } from '@/i18n/joinWords';

import { SearchCard } from './SearchCard';

interface Props {
  /** Without "#". */
  hashtag: { tag: string; count: number };
  /**
   * Gets no argument, so the parent has to bind the hashtag itself.
   */
  onPress: () => void;
}

/** A hashtag and how many posts carry it. */
export function HashtagSearchCard({ hashtag: { tag, count }, onPress }: Props) {
  // Exactly 1 takes the singular, so 0 and 2 both take the plural.
  const { t } = useTranslation();
  return (
    <SearchCard onPress={onPress}>
      <View style={styles.sign}>
        <FontAwesome color={config.colors.darkGrey} name="hashtag" size={20} />
      </View>
      <View style={styles.texts}>
        <CustomText style={styles.tag}>{tag.toLowerCase()}</CustomText>
        <CustomText>{counted(count, t(count === 1 ? 'app.review' : 'app.reviews').toLowerCase())}</CustomText>
      </View>
    </SearchCard>
  );
}

/**
 * The radius of 14 is half of 28, so the sign's box is a circle. A minimum width of 0 lets long
 * tags shrink instead of widening the card.
 */
const styles = StyleSheet.create({
  sign: { width: 28, height: 28, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, minWidth: 0 },
  tag: { fontFamily: FONTS.Montserrat[600] },
});
