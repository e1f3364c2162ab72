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
  /** The current choice; empty for anywhere. */
  countryCode: string;
  /** Called on a press: the screen opens its `ChangeLocation`, whose prop of the same name closes it. */
  handleModalActive: () => void;
  /** The size of the country's name and of the arrow after it. */
  size: number;
  /** The analytics name of the screen. The feed and the member search have room only for a flag. */
  screen?: string;
  /** The feed of followed members, who may live anywhere: it has no country to choose. */
  isYourFeed?: boolean;
  showArrowIcon?: boolean;
}

const compactScreens: string[] = [screens.feed, screens.searchContainer.users];

/** Says which country is chosen, and opens the chooser. */
export function YourLocation({
  countryCode,
  handleModalActive,
  size,
  screen = '',
  isYourFeed = false,
  showArrowIcon = false,
}: Props) {
  const isCompact = compactScreens.includes(screen);
  if (isCompact && isYourFeed) return null;

  return (
    <Pressable
      accessibilityLabel="select country"
      accessibilityRole="button"
      onPress={handleModalActive}
      style={isCompact ? styles.flag : styles.pill}
    >
      {isCompact ? (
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
