/*
 * Offers the actions below the dishes: poking the place, telling more about it and reporting an
 * error. The first two pass through a login gate before they dispatch, while the report comes from
 * the surrounding page. What the viewer has already done is read from the store, so the buttons
 * follow it without state of their own.
 */
import { StyleSheet, View } from 'react-native';

import { HorizontalLine } from '@/components/HorizontalLine';
import { Pill } from '@/components/Pill';
import { useLoginGate } from '@/components/useLoginGate';
import { useTranslation } from '@/i18n/i18n';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { RestaurantRecord } from '@/state/records/restaurant';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { engagementActions } from '@/tracking/vocabulary';

import type { OpenPage } from '../frame/EntityPage';
import { Poke } from '../public/Poke';
import { pokeRestaurant } from './pokeRestaurant';
import { tellUsMore } from './tellUsMore';

interface Props {
  restaurant: RestaurantRecord;
  page: OpenPage;
}

const reportExplained = () => void sendEvent({ event: 'restaurant_action_restaurant-poke-explained-button-pressed' });

/** What members can do for a place, below its dishes. */
export function RestaurantFoot({ restaurant, page }: Props) {
  const { _id } = restaurant;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // The viewer's list may be missing, which counts as not poked. As the selector returns a
  // boolean, other changes to the list don't render the foot again.
  const isPoked = useAppSelector((state) => Boolean(selectViewer(state).voted?.includes(_id)));
  // Once this is true, the form's button disappears together with the line below it, and only the
  // report remains.
  const hasProvidedInfo = useAppSelector((state) => Boolean(selectViewer(state).infoProvided?.includes(_id)));

  // The dispatch is handed over as a callback, not run here, so the gate decides when it happens.
  const [poke] = useLoginGate('restaurant', engagementActions.pokeRestaurant, () => dispatch(pokeRestaurant(_id)));
  const [openForm] = useLoginGate('restaurant', engagementActions.showOptionals, () =>
    dispatch(tellUsMore(restaurant)),
  );

  return (
    <View style={styles.foot}>
      <Poke business={restaurant} isPoked={isPoked} poke={() => void poke()} reportExplained={reportExplained} />
      <View>
        {!hasProvidedInfo && (
          <>
            <Pill onPress={() => void openForm()}>{t('restaurant.tellUsMore')}</Pill>
            <HorizontalLine style={styles.line} />
          </>
        )}
        <Pill onPress={page.report}>{t('app.reportError')}</Pill>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Leaves room for the round button that lies over the page.
  foot: { gap: 16, paddingHorizontal: 16, paddingTop: 16, paddingBottom: 80 },
  // Without a margin at the top, since the button above has one at its bottom.
  line: { marginTop: 0, marginBottom: 10 },
});
