/*
 * Shows one pin in the middle of a small map, with a button laid over its corner that leads to the
 * phone's map apps. The span of 0.003 degrees is about 330 metres from north to south.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { RoundButton } from '@/components/RoundButton';
import { useTranslation } from '@/i18n/i18n';
import { PinMap } from '@/platform/map';
import { openMapApps } from '@/platform/mapApps';
import type { RestaurantRecord } from '@/state/records/restaurant';
import { sendEvent } from '@/tracking/analytics';
import { events } from '@/tracking/vocabulary';

/** The height and width of the map in degrees, which is a few streets. */
const SPAN = 0.003;

/** The restaurant on a map, and the button that opens the phone's own map apps. */
export function RestaurantMap({ restaurant }: { restaurant: RestaurantRecord }) {
  const { t } = useTranslation();
  const { _id, name, formatted_address, latitude, longitude } = restaurant;
  // Without both coordinates there is nothing to centre on, so a plain box takes the map's place,
  // without the button. The check also narrows both values to numbers for the code below.
  if (!latitude || !longitude) return <View style={styles.nowhere} />;

  const openMap = () => {
    void sendEvent({ event: events.action.specific.restaurant.map, data: { restaurantId: _id } });
    // A failure to open the apps is swallowed, so the press then has no visible effect and leaves
    // no unhandled rejection.
    return openMapApps({ latitude, longitude, title: name, cancelText: t('app.cancel') }).catch(() => {});
  };

  return (
    <View>
      <PinMap
        pins={[{ id: _id, latitude, longitude, title: name, description: formatted_address }]}
        region={{ latitude, longitude, span: SPAN }}
        style={styles.map}
      />
      <RoundButton onPress={openMap} style={styles.button} text={t('restaurant.map')} type="white" />
    </View>
  );
}

const styles = StyleSheet.create({
  map: { width: '100%', height: 200 },
  button: { position: 'absolute', top: 8, right: 16, minWidth: 75 },
  nowhere: { width: 400, maxWidth: '100%', height: 400, alignSelf: 'center', backgroundColor: COLORS.veryLightGrey },
});
