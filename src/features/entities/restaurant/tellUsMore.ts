/*
 * Opens the form about a restaurant and sends what it returns. `tellUsMore` records the tap and
 * hands the form a callback, and that callback dispatches `submitOptionals` once there are
 * answers. The form learns the outcome from the boolean alone.
 */
import { COLORS } from '@/app/constants/colors';
import { askToSignUp } from '@/components/askToSignUp';
import { showFlashMessage } from '@/components/flash/showFlashMessage';
import { i18n } from '@/i18n/i18n';
import { NavigationService } from '@/navigation/NavigationService';
import { services } from '@/services/services';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import type { RestaurantRecord } from '@/state/records/restaurant';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { engagementActions } from '@/tracking/vocabulary';

/** Sends the answers given in the form. Returns whether the server has accepted them. */
const submitOptionals =
  (restaurantID: string, optionals: object): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const viewerID = selectViewerId(getState());
    // Membership is checked when the answers are sent, not when the form opens. A visitor is asked
    // to sign up, nothing is sent, and the form gets false without an error message.
    if (!viewerID) {
      dispatch(askToSignUp({ screen: 'restaurant', engagement_action: engagementActions.submitOptionals }));
      return false;
    }
    const isAccepted = await dispatch(services.restaurants.submitOptionals({ restaurantID, viewerID, optionals }));
    if (!isAccepted) showFlashMessage({ backgroundColor: COLORS.hint, message: i18n.t('addRestaurant.submitError') });
    return isAccepted;
  };

/** Opens the form in which members tell what they know about a restaurant. */
export const tellUsMore =
  ({ _id, name }: RestaurantRecord): AppThunk =>
  (dispatch, getState) => {
    // Shared by the tracking event and the form's params, so both name the same restaurant.
    const about = { entity_type: 'restaurant', entity_id: _id };
    void sendEvent({ event: EVENT_NAMES.tellUsMore.tapTellUsMore, data: { ...about, screen_name: 'restaurant' } });
    const { categories } = getState();
    NavigationService.navigate({
      name: 'OptionalsStack',
      key: 'OptionalsStack',
      params: {
        screen: 'Optionals',
        params: {
          name,
          categories,
          language: selectDeviceLanguage(getState()),
          // The callback carries `dispatch` and the id with it, so the form only has to pass the
          // answers and await the result.
          submitOptionals: (answers) => dispatch(submitOptionals(_id, answers)),
          ...about,
        },
      },
    });
  };
