/*
 * Fills in and submits the request form as a member would, and compares what is shown with what
 * the sandbox server has stored. The tests cover missing fields, a member without a usable name or
 * email, a refused request and one that fails after the form was left. After each submission,
 * settle must run before the stored requests are checked, because sending is asynchronous.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { openReviewStep, settle } from '@test/openReviewStep';

import { flashStore } from '@/components/flash/showFlashMessage';

// Delays pass only when the test moves the clock, so the slow response below takes no real time.
jest.useFakeTimers();

/**
 * The keys are the accessibility labels of the inputs. The spaces around the name are deliberate:
 * a later test checks where they are trimmed.
 */
const fields = {
  'Restaurant name': ' Le petit chou ',
  'Restaurant address': '12 Rue des Lentilles',
  'Restaurant city': 'Lyon',
  'Restaurant country': 'France',
};

function fillIn() {
  for (const [label, text] of Object.entries(fields)) fireEvent.changeText(screen.getByLabelText(label), text);
}
const submit = () => fireEvent.press(screen.getByRole('button', { name: 'Submit' }));

async function open() {
  const step = await openReviewStep({ name: 'AddRestaurantModal' });
  const { store, server } = step;
  const { _id } = server.world.people.named('robin');
  // Changes the member in the app's store only, not in the sandbox's world.
  const setViewer = (value: object) => act(() => store.dispatch({ type: 'UPDATED_USERS', _id, value }));
  // The sandbox stores these requests among its complaints. A function, so that each check reads
  // the current list.
  return { ...step, setViewer, requests: () => server.world.complaints };
}

test('a request for a restaurant shows all missing fields, until the next letter is typed', async () => {
  const { requests } = await open();
  // The form is still empty. Four errors, not five, because the remarks may stay blank.
  submit();
  expect(screen.getAllByText(/ is required$/)).toHaveLength(4);
  // One letter in one field clears the errors of all four.
  fireEvent.changeText(screen.getByLabelText('Restaurant city'), 'L');
  expect(screen.queryByText(/ is required$/)).toBeNull();
  await settle();
  expect(requests()).toEqual([]);
});

test.each([
  [{ email: undefined }, 'Your email is required'],
  [{ email: 'robin at home' }, 'That email is invalid'],
  [{ name: '', username: '' }, 'Your name is required'],
])('a request for a restaurant by a member with %o is not sent, and says "%s"', async (viewer, problem) => {
  const { setViewer, requests } = await open();
  // The form itself is complete in these cases, so the member's details are all that can stop the
  // request. The last case empties the username too, since that would otherwise stand in for the
  // name.
  setViewer(viewer);
  fillIn();
  submit();
  await settle();
  expect(screen.getByText(problem)).toBeOnTheScreen();
  expect(requests()).toEqual([]);
});

test('a request for a restaurant keeps its text after a failure, and two presses send it once', async () => {
  const { server, setViewer, requests, routes } = await open();
  setViewer({ name: '' });
  fillIn();
  // Refuses one request, so the next try succeeds without typing anything again.
  server.refuse({ path: '/reports', status: 500, times: 1 });
  submit();
  await settle();
  expect(screen.getByText('There was a problem sending your request. Please try again.')).toBeOnTheScreen();

  // Both presses come before settle, so the second arrives while the first request is still under
  // way.
  const button = screen.getByRole('button', { name: 'Submit' });
  fireEvent.press(button);
  fireEvent.press(button);
  await settle();
  // One entry: the refused try was not stored. The empty name gives way to "robin", the text keeps
  // the spaces as typed, and restaurantDetails has the trimmed name.
  expect(requests()).toEqual([
    expect.objectContaining({
      type: 'addRestaurant',
      text: 'Name: robin. Email: robin@sandbox.test. Restaurant name:  Le petit chou . Restaurant address: 12 Rue des Lentilles. Remarks: -',
      restaurantDetails: { name: 'Le petit chou', address: '12 Rue des Lentilles', city: 'Lyon', country: 'France' },
    }),
  ]);
  expect(screen.getByText(/Thank you for your request/)).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  await settle();
  expect(routes()).toEqual([]);
});

test('a request for a restaurant that fails after leaving the form is reported, and its text is restored', async () => {
  const { server, requests, goBack, push } = await open();
  fillIn();
  // The response takes 1000 and only 100 passes before going back, so the failure arrives when the
  // form is gone and has to be shown as a flash message.
  server.beSlow(1000);
  server.refuse({ path: '/reports', status: 500, times: 1 });
  submit();
  await settle(100);
  goBack();
  await settle(2000);
  expect(flashStore.get()?.message).toBe('There was a problem sending your request. Please try again.');
  // The new form is submitted without filling it in. Were its text not restored, the required
  // fields would stop the request and none would be stored.
  push('AddRestaurantModal');
  submit();
  await settle(2000);
  expect(requests()).toHaveLength(1);
});
