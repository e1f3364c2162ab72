import { Pressable, StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { Header } from '@/components/Header';
import { Loading } from '@/components/Loading';
import { useTranslation } from '@/i18n/i18n';

import { NEXT_BUTTON_WIDTH } from '../public/NextButton';

interface Props {
  title: string;
  /** Nothing is answered yet. */
  canSkip: boolean;
  /** Draws a spinner; the button can be pressed all the same. */
  isBusy?: boolean;
  onSkip: () => void;
  onSubmit: () => void;
}

/** The title of questions that nobody has to answer, and the way on. */
export function OptionalHeader({ title, canSkip, isBusy = false, onSkip, onSubmit }: Props) {
  const { t } = useTranslation();
  const label = t(canSkip ? 'app.skip' : 'app.submit');
  const color = canSkip ? COLORS.liquorice.p100 : COLORS.white;
  return (
    <Header
      rightComponent={
        <Pressable
          accessibilityLabel={label}
          accessibilityRole="button"
          aria-busy={isBusy}
          hitSlop={8}
          onPress={canSkip ? onSkip : onSubmit}
          style={[styles.pill, canSkip && styles.skip]}
          testID="SkipButton"
        >
          {isBusy ? <Loading color={color} size={20} /> : <CustomText style={[styles.label, { color }]}>{label}</CustomText>}
        </Pressable>
      }
      rightWidth={NEXT_BUTTON_WIDTH}
      title={title}
      titleLeft
    />
  );
}

const styles = StyleSheet.create({
  pill: {
    minWidth: 90,
    minHeight: 28,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 4,
    borderRadius: 14,
    backgroundColor: COLORS.tangerine.p100,
  },
  skip: { backgroundColor: COLORS.liquorice.p40 },
  label: { fontFamily: FONTS.Montserrat[600] },
});
