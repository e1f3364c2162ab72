import { useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { tapBack, type AnalyticsScreens, type LeavableScreen } from '@/navigation/leaving';

import { CustomText } from './CustomText';
import { ChevronLeftIcon } from './icons/ChevronLeftIcon';

interface Props extends AnalyticsScreens {
  /** The navigation of the screen, for the back button. */
  navigation?: LeavableScreen;
  title?: string;
  canGoBack?: boolean;
  leftComponent?: ReactNode;
  rightComponent?: ReactNode;
  /** Replaces everything that the back button does. */
  handleBack?: () => void;
  /** Puts the title at the left edge, in place of the back button and `leftComponent`. */
  titleLeft?: boolean;
  isTitleClickable?: boolean;
  titleClickHandler?: () => void;
}

/** At the usual font size. */
export const HEADER_HEIGHT = 48;

/** The width of the back button. */
const MIN_SIDE_WIDTH = 48;

/** The width of a view, measured before anybody sees it. */
function useWidth() {
  const view = useRef<View>(null);
  const [width, setWidth] = useState(0);
  const measure = () => {
    // Without layout, as in tests, there is no width.
    if (view.current && 'offsetWidth' in view.current) setWidth(Number(view.current.offsetWidth));
  };
  useLayoutEffect(measure, []);
  return { view, width, measure };
}

/** The header that every screen draws for itself. */
export function Header({
  navigation,
  title = '',
  canGoBack = false,
  leftComponent,
  rightComponent,
  screen,
  previousScreen,
  handleBack,
  titleLeft = false,
  isTitleClickable = false,
  titleClickHandler,
}: Props) {
  const { view: right, width: rightWidth, measure } = useWidth();
  const goBack = () => {
    if (handleBack) handleBack();
    else tapBack(navigation, { screen, previousScreen });
  };

  const hasLeft = canGoBack || Boolean(leftComponent);
  // If there is room, the left side is as wide as the right one, which centres the title.
  const leftWidth = title === '' ? styles.wide : [styles.shrinksFirst, { flexBasis: rightWidth }];
  const titleText = (
    <CustomText
      accessibilityRole={isTitleClickable ? undefined : 'header'}
      numberOfLines={1}
      style={[styles.title, !isTitleClickable && styles.wide, titleLeft && styles.leftTitle]}
    >
      {title}
    </CustomText>
  );

  return (
    <View accessibilityLabel="header" style={styles.header} testID={`${title.toLowerCase()}-header`}>
      <View style={styles.row}>
        {!titleLeft && (
          <View style={[styles.left, hasLeft && styles.filled, leftWidth]}>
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
        <View
          onLayout={measure}
          ref={right}
          style={[styles.right, rightComponent ? styles.filled : [styles.shrinksFirst, styles.empty]]}
        >
          {rightComponent}
        </View>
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
  left: { height: 48, flexDirection: 'row', alignItems: 'center' },
  right: { flexShrink: 0, alignItems: 'flex-end' },
  filled: { minWidth: MIN_SIDE_WIDTH },
  empty: { flexBasis: MIN_SIDE_WIDTH },
  back: { width: 48, height: 48, justifyContent: 'center' },
  title: {
    fontFamily: FONTS.Montserrat[600],
    fontSize: 16,
    lineHeight: 24,
    color: COLORS.liquorice.p100,
    textAlign: 'center',
    flexShrink: 1,
  },
  wide: { flexGrow: 1 },
  // Shrinks in place of the title: a title that is only a tenth of a point too wide would already be cut off.
  shrinksFirst: { flexShrink: 1_000_000 },
  leftTitle: { textAlign: 'left' },
  pressableTitle: {
    minHeight: 44,
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  leftPressable: { justifyContent: 'flex-start' },
});
