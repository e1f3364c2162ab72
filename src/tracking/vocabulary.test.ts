/*
 * Checks the exact texts that the functions in `events` put together, and the `EVENT_NAMES`
 * entries for adding an entity and for changing its review. The calls in the table run while the
 * tests are being collected, so one that throws fails the whole suite and not just its own case.
 */
import { EVENT_NAMES } from './eventNames';
import { events } from './vocabulary';

const { action, app, auth, data, navigation, view } = events;

test.each([
  [app.permissions({ type: 'camera', event: 'denied' }), 'camera-permissions-denied'],
  [action.buttonPressed({ type: 'restaurant', event: 'submit' }), 'restaurant-submit-button-pressed'],
  [auth.signUp({ type: 'email', event: 'sent' }), 'sign-up-email-sent'],
  [data.status({ type: 'reviews', status: 'fetching-more' }), 'reviews-fetching-more'],
  [navigation.reached({ screen: 'POST-PHOTOS', number: 2 }), 'post-photos-2-reached'],
  [navigation.reached({ screen: 'POST-PHOTOS', number: 0 }), 'post-photos-reached'],
  [navigation.buttonPressed({ screen: 'Cuisines' }), 'cuisines-button-pressed'],
  [navigation.buttonPressed({ screen: 'Cuisines', back: true }), 'cuisines-back-button-pressed'],
  [view.toggle({ view: 'popular' }), 'toggle-to-popular'],
])('an event part is put together as "%s"', (composed, expected) => expect(composed).toBe(expected));

test('each kind of entity has its own events for the posting flow', () => {
  for (const [group, type] of [
    ['dish', 'Dish'],
    ['brand', 'Brand'],
    ['product', 'Product'],
    ['restaurant', 'Restaurant'],
  ]) {
    // The array is a path: for "dish" and "Dish" it looks up `EVENT_NAMES.dish.initiateAddDish`,
    // which must be "initiate add dish".
    expect(EVENT_NAMES).toHaveProperty([group!, `initiateAdd${type}`], `initiate add ${group}`);
    expect(EVENT_NAMES).toHaveProperty([group!, `tapChangeReview${type}`], `tap change review ${group}`);
  }
});
