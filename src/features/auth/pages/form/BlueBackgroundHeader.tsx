import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { useAppTheme } from '@/app/theme';
import { CustomText } from '@/components/CustomText';
import { ChevronLeftIcon } from '@/components/icons/ChevronLeftIcon';
import { useTranslation } from '@/i18n/i18n';

import { Flower } from '../brand/mark/Flower';
import { Flower as WordMark } from '../brand/wordMark/Flower';
import { headlineSize } from './headlineSize';

const titles = {
  Entry: 'simpleSignUp.title',
  LogIn: 'simpleSignUp.logIn.header',
  SignUp: 'simpleSignUp.detailsTitle',
} as const;

const PADDING = 16;
const FLOWER_WIDTH = 91;

interface Props {
  goBack: () => void;
  screen?: keyof typeof titles;
  /** Shown on the log-in page, below "Welcome back". */
  email?: string;
}

/** The banner on top of the sign-up screens. */
export function BlueBackgroundHeader({ goBack, screen = 'Entry', email = '' }: Props) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const { width } = useWindowDimensions();
  const title = t(titles[screen]);
  const hasFlower = screen === 'Entry';
  // Beside the flower the title keeps the line breaks of its text; elsewhere it may wrap
  // between all words, and between Chinese or Japanese characters.
  const fontSize = hasFlower
    ? headlineSize(title.split('\n'), width - 2 * PADDING - FLOWER_WIDTH - 8)
    : headlineSize(title.split(/\s|(?=[\u2e80-\uffef])/), width - 2 * PADDING);

  return (
    <View style={[styles.banner, { backgroundColor: colors.accent, borderColor: colors.primary }]}>
      <View style={styles.row}>
        <Pressable
          accessibilityLabel={t('simpleSignUp.button.back')}
          accessibilityRole="button"
          hitSlop={4}
          onPress={goBack}
          testID="header-back-button"
        >
          <ChevronLeftIcon color={COLORS.white} height={24} style={styles.arrow} width={24} />
        </Pressable>
        <WordMark />
        <View style={styles.spacer} />
      </View>
      <View style={styles.titleRow}>
        <View style={styles.title}>
          <CustomText accessibilityRole="header" style={[styles.text, { fontSize, lineHeight: fontSize + 6 }]}>
            {title}
          </CustomText>
          {screen === 'LogIn' && (
            <CustomText numberOfLines={1} style={[styles.text, styles.email]}>
              {email}
            </CustomText>
          )}
        </View>
        {hasFlower && <Flower />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { minHeight: 233, justifyContent: 'space-between', borderBottomWidth: 5 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 8,
    paddingTop: 8,
  },
  arrow: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  spacer: { width: 40 },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    paddingHorizontal: PADDING,
    paddingBottom: 20,
  },
  title: { flex: 1 },
  text: { fontFamily: FONTS.Montserrat[800], color: COLORS.white },
  email: { fontSize: 18, lineHeight: 22 },
});
