/*
 * Draws the row of tabs on a profile. The parent holds the chosen section: a press on 'reviews' or
 * 'posts' calls `setSection`, and the new `section` comes back as a prop that marks the tab. A
 * press on 'lists' sends an event and pushes another screen instead, so the chosen tab stays as it
 * was.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { isTheZorvelaUser } from '@/app/utils/isTheZorvelaUser';
import { CustomText } from '@/components/CustomText';
import { tabState } from '@/components/toggleState';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import type { ShownMember } from '../shownMember';

/**
 * The tabs that can be chosen. `EmptyTab` looks up its action by the same names, so a new section
 * needs an action there too.
 */
export type Section = 'reviews' | 'posts';

interface Props {
  user: ShownMember;
  isUserViewer: boolean;
  section: Section;
  setSection: (section: Section) => void;
}

/** The tabs of a profile. "Lists" opens its own page. The product's own account has no reviews. */
export function ProfileTabs({ user, isUserViewer, section, setSection }: Props) {
  const { t } = useTranslation('app');
  const navigation = useAppNavigation();
  const { _id: userId, username } = user;

  // The event is not awaited, so tracking does not hold up the navigation.
  const openLists = () => {
    const screen = screens.profile;
    const data = { is_user_viewer: isUserViewer, screen_name: screen, user_id: userId };
    void sendEvent({ event: EVENT_NAMES.collections.tapCollections, data });
    navigation.push('Collections', { isViewer: isUserViewer, userId, username, previousScreen: screen });
  };
  // `as const` keeps the names as literals, so that once 'lists' is ruled out the compiler accepts
  // the rest as a `Section`. The names also serve as translation keys and in the test ids.
  const tabs = isTheZorvelaUser(user) ? (['posts', 'lists'] as const) : (['reviews', 'posts', 'lists'] as const);

  return (
    <View accessibilityRole="tablist" style={styles.row}>
      {tabs.map((tab) => (
        <Pressable
          {...tabState(tab === section)}
          key={tab}
          onPress={() => (tab === 'lists' ? openLists() : setSection(tab))}
          style={[styles.tab, tab === section && styles.chosenTab]}
          testID={`profile-tab-${tab}`}
        >
          <CustomText numberOfLines={1} style={[styles.label, tab === section && styles.chosenLabel]}>
            {t(tab)}
          </CustomText>
        </Pressable>
      ))}
    </View>
  );
}

/**
 * `flex: 1` shares the width equally among two or three tabs. The bottom border is 2 wide in both
 * states, so choosing a tab changes colours without moving the label.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', backgroundColor: COLORS.white },
  tab: {
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderBottomColor: COLORS.liquorice.p30,
  },
  chosenTab: { borderBottomColor: COLORS.darkGrey },
  label: { fontFamily: FONTS.Montserrat[600], color: COLORS.liquorice.p70 },
  chosenLabel: { color: COLORS.liquorice.p100 },
});
