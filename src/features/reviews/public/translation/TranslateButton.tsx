/*
 * Draws a text button whose label and colour follow the two flags from the parent. It keeps no
 * state of its own: a press only calls `onTranslate`, and new props bring the new label.
 */
import { Pressable, type StyleProp, type TextStyle } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import { purposeChanged } from '@/platform/latePress';

interface Props {
  onTranslate: () => void;
  showTranslatedText: boolean;
  isLoading: boolean;
  /**
   * Applied after the colour chosen here, so a colour in it wins, also while loading.
   */
  style?: StyleProp<TextStyle>;
}

/** Switches between a foreign text and its translation. */
export function TranslateButton({ onTranslate, showTranslatedText, isLoading, style }: Props) {
  const { t } = useTranslation('app');
  const color = isLoading ? config.colors.post.mediumGrey : COLORS.liquorice.p100;
  const press = () => {
    purposeChanged();
    onTranslate();
  };
  // Loading is checked first: with both flags true, as during a first request, the label is
  // "loading" and not "seeOriginal".
  const label = isLoading ? 'loading' : showTranslatedText ? 'seeOriginal' : 'seeTranslation';
  return (
    <Pressable
      accessibilityLabel="translate"
      accessibilityRole="button"
      disabled={isLoading}
      hitSlop={12}
      onPress={press}
      style={{ alignSelf: 'flex-start' }}
    >
      <CustomText style={[{ color }, style]}>{t(label)}</CustomText>
    </Pressable>
  );
}
