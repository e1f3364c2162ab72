/*
 * Draws the content of one tab button, an icon with its name below. `tabInfo` picks everything:
 * the icon, its label, the test id and the translated name. The button around it handles the
 * presses.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { ExploreIcon } from '@/components/icons/ExploreIcon';
import { FeedIcon } from '@/components/icons/FeedIcon';
import { ImpactIcon } from '@/components/icons/ImpactIcon';
import { MapIcon } from '@/components/icons/MapIcon';
import { MarketplaceIcon } from '@/components/icons/MarketplaceIcon';
import { useTranslation } from '@/i18n/i18n';

import type { TabInfo } from './tabInfo';

/**
 * The keys must cover each value of `TabInfo`, as the component looks its tab up without a
 * fallback. The label for explore is 'search-icon', unlike its key.
 */
const icons = {
  feed: { Icon: FeedIcon, label: 'feed-icon' },
  map: { Icon: MapIcon, label: 'map-icon' },
  explore: { Icon: ExploreIcon, label: 'search-icon' },
  marketplace: { Icon: MarketplaceIcon, label: 'marketplace-icon' },
  impact: { Icon: ImpactIcon, label: 'impact-icon' },
};

interface Props {
  focused: boolean;
  tabInfo: TabInfo;
  /**
   * Sets only the size of the name, 8 if small and 10 if not; the icon is 24 either way.
   */
  isSmall?: boolean;
}

export function TabIcon({ focused, tabInfo, isSmall = true }: Props) {
  const { t } = useTranslation();
  // The space that the system keeps at the bottom of the screen, such as for the home indicator.
  // As a margin it lifts the icon and name above that.
  const { bottom } = useSafeAreaInsets();
  const { Icon, label } = icons[tabInfo];
  return (
    <View style={[styles.column, { marginBottom: bottom }]}>
      <View accessibilityLabel={label} style={styles.icon} testID={`${tabInfo}-tab`}>
        <Icon color={focused ? COLORS.tangerine.p100 : COLORS.white} size={24} />
      </View>
      <CustomText style={[styles.label, { fontSize: isSmall ? 8 : 10 }]}>{t(`app.${tabInfo}`)}</CustomText>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', justifyContent: 'center', gap: 4 },
  icon: { marginVertical: 2 },
  label: { fontFamily: FONTS.Montserrat[600], color: COLORS.grey.p80 },
});
