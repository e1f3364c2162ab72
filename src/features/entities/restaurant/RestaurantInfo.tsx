/*
 * Lays out the details of a restaurant from its record, and leaves out lines whose data is
 * missing. Most values are derived before rendering: cuisines through the store's categories, a
 * web address from the stored text, today's hours from the weekday, and outlets from the business.
 * Two presses push another page and report it, while a press on the hours is left to the parent.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Pressable, StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { capitalizeString } from '@/app/utils/text';
import { CustomText } from '@/components/CustomText';
import { useEveryMinute } from '@/components/useEveryMinute';
import { toWebAddress } from '@/components/webPages/addresses';
import { useTranslation } from '@/i18n/i18n';
import { markIn } from '@/i18n/joinWords';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { referencedRecord } from '@/state/records/reference';
import type { RestaurantRecord } from '@/state/records/restaurant';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { useCuisines } from '../public/useCuisines';
import { hoursOfToday } from './hoursOfToday';
import { RatingLine } from './RatingLine';

interface Props {
  restaurant: RestaurantRecord;
  /**
   * Called when today's hours are pressed. The parent shows the whole week and reports the press.
   */
  expandHours: () => void;
}

/** The name, cuisines, rating, address and opening hours of a restaurant. */
export function RestaurantInfo({ restaurant, expandHours }: Props) {
  const { t, i18n } = useTranslation();
  const navigation = useAppNavigation();
  // The defaults stand in only for undefined; a null in the record would pass through.
  const { _id, name, isClosed = false, website = '', categories, formatted_address, hours, business } = restaurant;
  const cuisines = useCuisines(categories);
  // Decides whether the link icon is shown: no icon without a usable address.
  const uri = toWebAddress(website);
  // getDay counts from 0 for Sunday to 6 for Saturday, in the device's own time zone. Reading it
  // repeatedly lets a page that stays open past midnight move on to the next day's hours.
  const weekday = useEveryMinute(() => new Date().getDay());
  // For a closed place this stays undefined, which hides the hours and with them the only button
  // that opens the week.
  const today = isClosed ? undefined : hoursOfToday(hours, weekday);
  // The business may be absent or not resolve to a record. Both give an empty list, and so no
  // outlets button, which needs at least two entries.
  const outlets = referencedRecord(business)?.restaurants ?? [];

  // The event carries the website as the record has it, while the opened page gets the converted
  // address.
  const openWebsite = () => {
    void sendEvent({
      event: EVENT_NAMES.link.tapLink,
      data: { screen_name: 'restaurant', link_url: website, entity_type: 'restaurant', entity_id: _id },
    });
    navigation.push('WebViewContainer', { uri, screen: 'restaurant' });
  };
  // The list of outlets goes along as a param, so the next page has them from the start.
  const openOutlets = () => {
    const header = t('multipleLocations.allOutlets');
    navigation.push('MultipleLocations', { restaurants: outlets, header, previousScreen: 'restaurant' });
    void sendEvent({ event: 'restaurant_action_restaurant-see-all-locations-button-pressed' });
  };

  return (
    <View style={styles.block}>
      {isClosed && <CustomText style={styles.closed}>{t('restaurant.closed')}</CustomText>}
      <View style={styles.nameLine}>
        <CustomText accessibilityRole="header" style={styles.name}>
          {name}
        </CustomText>
        {uri && (
          <Pressable
            accessibilityLabel={t('app.website')}
            accessibilityRole="link"
            hitSlop={8}
            onPress={openWebsite}
            style={styles.website}
          >
            <FontAwesome aria-hidden color={COLORS.liquorice.p100} name="external-link" size={20} />
          </Pressable>
        )}
      </View>
      {cuisines.length > 0 && <CustomText style={styles.line}>{capitalizeString(cuisines.join(', '))}</CustomText>}
      <RatingLine restaurant={restaurant} />
      {Boolean(formatted_address) && <CustomText style={styles.line}>{formatted_address}</CustomText>}
      {(today !== undefined || outlets.length > 1) && (
        <View style={styles.foot}>
          {today !== undefined && (
            <Pressable accessibilityRole="button" onPress={expandHours} style={styles.hours}>
              <CustomText style={styles.line}>
                {t('restaurant.today') + markIn(i18n.language, ': ') + today}
                {'\u00A0\u00A0'}
                <FontAwesome aria-hidden name="caret-down" size={14} />
              </CustomText>
            </Pressable>
          )}
          {outlets.length > 1 && (
            <Pressable accessibilityRole="button" onPress={openOutlets} style={styles.outlets}>
              <CustomText style={styles.outletsText}>{t('restaurant.moreOutlets')}</CustomText>
            </Pressable>
          )}
        </View>
      )}
    </View>
  );
}

/**
 * The name has flex 1 and minWidth 0 so that a long one wraps instead of pushing the link icon out
 * of the line. The minimum height of 44 keeps the small texts easy to press, and the automatic
 * margin moves the outlets to the right edge, even when the hours are missing.
 */
const styles = StyleSheet.create({
  block: { gap: 4, padding: 16 },
  closed: { fontFamily: FONTS.Montserrat[600], color: config.colors.action },
  nameLine: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  name: { flex: 1, minWidth: 0, fontFamily: FONTS.Montserrat[600], fontSize: 20, lineHeight: 26 },
  website: { minWidth: 32, minHeight: 28, alignItems: 'flex-end', justifyContent: 'center' },
  line: { lineHeight: 20 },
  foot: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 16 },
  hours: { minHeight: 44, flexShrink: 1, justifyContent: 'center' },
  outlets: { minHeight: 44, justifyContent: 'center', marginLeft: 'auto' },
  outletsText: { fontSize: 12, lineHeight: 18, textDecorationLine: 'underline' },
});
