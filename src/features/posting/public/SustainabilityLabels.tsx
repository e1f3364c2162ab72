/*
 * Puts a heading and an information button above a set of chips with the labels for one kind of
 * item. The selection belongs to the parent: `chosen` comes in, and each press on a chip goes out
 * through `onChange`. The information button opens another route and hands it `type` and `screen`.
 */
import { Pressable, StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { CommunityIcon } from '@/components/icons/CommunityIcon';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';

import { SelectableChips } from './SelectableChips';

interface Props {
  /** What the labels are for. */
  type: 'dish' | 'product' | 'listing';
  /** The route on which the labels are chosen. */
  screen: string;
  /**
   * Undefined counts as nothing chosen, so a draft without labels can be passed as it is.
   */
  chosen: readonly string[] | undefined;
  /**
   * Receives the labels without the # that the chips show, since that is added only to the
   * caption.
   */
  onChange: (labels: string[]) => void;
  /**
   * With the default of 3, choosing a fourth label drops the one chosen first.
   */
  max?: number;
  headerStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

const noLabels: string[] = [];

/** Lets people choose sustainability labels for a dish, a product or a listing. */
export function SustainabilityLabels({
  type,
  screen,
  chosen = noLabels,
  onChange,
  max = 3,
  headerStyle,
  containerStyle,
}: Props) {
  const { t } = useTranslation();
  const navigation = useAppNavigation();
  // The translations hold a list of entries for each `type`. Their translated text is itself the
  // value that is chosen and compared, so `chosen` must hold the same wording for a chip to appear
  // checked.
  const labels = t('sustainabilityLabels', { returnObjects: true })[type].map(({ label }) => label);
  return (
    <View style={containerStyle}>
      <View style={styles.row}>
        <CustomText accessibilityRole="header" style={[styles.heading, headerStyle]}>
          {t('header')}
        </CustomText>
        <Pressable
          accessibilityLabel={t('reviewReward.learnMore')}
          accessibilityRole="button"
          onPress={() => navigation.navigate('SustainabilityInformation', { type, screen })}
          style={styles.info}
          testID="sustainability-information"
        >
          <CommunityIcon color={COLORS.liquorice.p80} name="information-outline" size={20} />
        </Pressable>
      </View>
      <SelectableChips
        captionOf={(label) => `#${label}`}
        chips={labels}
        chosen={chosen}
        max={max}
        onChange={onChange}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  heading: {
    flexShrink: 1,
    fontFamily: FONTS.Montserrat[600],
    fontSize: 16,
    lineHeight: 24,
    color: COLORS.liquorice.p100,
  },
  info: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
