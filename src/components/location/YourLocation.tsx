import { Pressable, StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { countriesObj } from '@/state/countries';
import { screens } from '@/tracking/vocabulary';

import { CustomText } from '../CustomText';
import { Emoji } from '../Emoji';
import { ChevronDownIcon } from '../icons/ChevronDownIcon';
import { ChevronRightIcon } from '../icons/ChevronRightIcon';
import { PinIcon } from '../icons/PinIcon';
import { anywhere } from './anywhere';

interface Props {
  /** The chosen country; empty for "Anywhere". */
  countryCode: string;
  /** Has to open the screen's `ChangeLocation`. (There, the prop of the same name has to close it.) */
  handleModalActive: () => void;
  /** The size of the country's name and of the arrow after it. */
  size: number;
  /** The analytics name of the screen. It also decides the look: the feed and the member search show only a flag. */
  screen?: string;
  /** True in the feed of followed members. They may live anywhere, so there is no country to choose. */
  isYourFeed?: boolean;
  showArrowIcon?: boolean;
}

/** Screens with room only for a flag. */
const flagScreens: string[] = [screens.feed, screens.searchContainer.users];

/** Says which country is chosen, and opens the chooser. */
export function YourLocation({
  countryCode,
  handleModalActive: openChooser,
  size,
  screen = '',
  isYourFeed = false,
  showArrowIcon = false,
}: Props) {
  const isOnlyFlag = flagScreens.includes(screen);
  if (isOnlyFlag && isYourFeed) return null;

  return (
    <Pressable
      accessibilityLabel="select country"
      accessibilityRole="button"
      onPress={openChooser}
      style={isOnlyFlag ? styles.flag : styles.pill}
    >
      {isOnlyFlag ? (
        <>
          <Emoji name={countryCode ? `flag-${countryCode.toLowerCase()}` : 'earth_americas'} />
          {showArrowIcon && <ChevronDownIcon height={10} width={10} />}
        </>
      ) : (
        <>
          <PinIcon color={COLORS.tangerine.p100} height={18} width={14} />
          <CustomText numberOfLines={1} style={[styles.name, { fontSize: size }]}>
            {(countriesObj[countryCode] ?? anywhere).name}
          </CustomText>
          <ChevronRightIcon color={COLORS.tangerine.p100} height={size * 0.7} width={size * 0.7} />
        </>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  flag: { minWidth: 44, minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
  pill: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: COLORS.tangerine.p100,
    backgroundColor: COLORS.white,
  },
  name: { flexShrink: 1, fontFamily: FONTS.Montserrat[600], color: COLORS.tangerine.p100 },
});
