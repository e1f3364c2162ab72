import type { ReactNode } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { tapBack, type LeavableScreen, type WayBack } from '@/navigation/leaving';

import { CustomText } from './CustomText';
import { ChevronLeftIcon } from './icons/ChevronLeftIcon';

interface Props extends WayBack {
  /** The navigation of the screen, for the back button. */
  navigation?: LeavableScreen;
  title?: string;
  canGoBack?: boolean;
  leftComponent?: ReactNode;
  rightComponent?: ReactNode;
  /** What is wider than an icon tells it, so that a long title keeps clear of it. It grows with the letters. */
  rightWidth?: number;
  /** Replaces everything that the back button does. */
  handleBack?: () => void;
  titleLeft?: boolean;
  isTitleClickable?: boolean;
  titleClickHandler?: () => void;
}

/** With letters of the usual size. */
export const HEADER_HEIGHT = 48;

/** The header that every screen draws for itself. */
export function Header({
  navigation,
  title = '',
  canGoBack = false,
  leftComponent,
  rightComponent,
  rightWidth = 0,
  screen,
  previousScreen,
  handleBack,
  titleLeft = false,
  isTitleClickable = false,
  titleClickHandler,
}: Props) {
  const { fontScale } = useWindowDimensions();
  const goBack = () => {
    if (handleBack) handleBack();
    else tapBack(navigation, { screen, previousScreen });
  };

  const rightSide = rightWidth * fontScale;
  // As wide as the right side, as long as the title leaves room for that: then it stands in the middle.
  const leftSide = [
    styles.side,
    title !== '' && styles.equalSide,
    title !== '' && rightSide > 0 && { flexBasis: rightSide, flexShrink: 1000 },
  ];
  const titleText = (
    <CustomText
      accessibilityRole={isTitleClickable ? undefined : 'header'}
      numberOfLines={1}
      style={[styles.title, !isTitleClickable && styles.wideTitle, titleLeft && styles.leftTitle]}
    >
      {title}
    </CustomText>
  );

  return (
    <View accessibilityLabel="header" style={styles.header} testID={`${title.toLowerCase()}-header`}>
      <View style={styles.row}>
        {!titleLeft && (
          <View style={leftSide}>
            {canGoBack ? (
              <Pressable
                accessibilityLabel="clickable header"
                accessibilityRole="button"
                onPress={goBack}
                style={styles.back}
                testID="header-back-button"
              >
                <ChevronLeftIcon height={24} width={24} />
              </Pressable>
            ) : (
              leftComponent
            )}
          </View>
        )}
        {title !== '' &&
          (isTitleClickable ? (
            <Pressable
              accessibilityRole="button"
              onPress={titleClickHandler}
              style={[styles.pressableTitle, titleLeft && styles.leftPressable]}
            >
              {titleText}
            </Pressable>
          ) : (
            titleText
          ))}
        <View style={[styles.right, styles.equalSide, rightSide > 0 && { minWidth: rightSide }]}>{rightComponent}</View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    width: '100%',
    paddingHorizontal: 16,
    backgroundColor: COLORS.white,
    zIndex: 5,
  },
  row: { minHeight: HEADER_HEIGHT, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  side: { height: 48, flexGrow: 1, flexDirection: 'row', alignItems: 'center' },
  // The same share on both sides keeps the title in the middle. Phones begin with the least width, browsers with the basis.
  equalSide: { flexBasis: 48, minWidth: 48 },
  right: { flexGrow: 1, alignItems: 'flex-end' },
  back: { width: 48, height: 48, justifyContent: 'center' },
  title: {
    fontFamily: FONTS.Montserrat[600],
    fontSize: 16,
    lineHeight: 24,
    color: COLORS.liquorice.p100,
    textAlign: 'center',
    flexShrink: 1,
  },
  wideTitle: { flexGrow: 1 },
  leftTitle: { textAlign: 'left' },
  pressableTitle: {
    minHeight: 44,
    flexGrow: 1,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  leftPressable: { alignItems: 'flex-start' },
});
