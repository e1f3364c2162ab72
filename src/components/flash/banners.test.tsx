import { fireEvent, screen } from '@testing-library/react-native';
import { renderWithStore } from '@test/renderApp';

import { settings } from '@/platform/settings';

import { CollectionDropdown } from '../CollectionDropdown';
import { DropdownBanner } from '../DropdownBanner';
import { GivingProgress } from '../GivingProgress';
import { SuccessDropdown } from '../SuccessDropdown';

test('the flash message about a saved profile field names the field in plain words, not by its key', () => {
  renderWithStore(<SuccessDropdown field="homeCountryCode" />);
  expect(screen.getByText('Your home has been updated successfully')).toBeOnTheScreen();
});

test('a flash message about a running task shows the whole text and a spinner', () => {
  renderWithStore(<DropdownBanner boldText="Soups" isLoading message="Hang on while we delete 2 items from" />);
  expect(screen.getByText('Hang on while we delete 2 items from Soups')).toBeOnTheScreen();
  expect(screen.getByLabelText('loading')).toBeOnTheScreen();
});

test('the flash message about a saved item requests its picture in the size in which it is drawn', () => {
  const saved = { itemName: 'Ramen', name: 'Soups', type: 'dish' } as const;
  const path = `${settings.imageDeliveryPrefix}ramen/public`;
  renderWithStore(<CollectionDropdown {...saved} image={{ path }} status="added" />);
  expect(screen.getByText('Saved to Soups')).toBeOnTheScreen();

  const picture = () => screen.UNSAFE_queryByType('img' as never);
  expect(picture()).toBeNull();
  fireEvent(screen.getByLabelText('optimized image'), 'layout', { nativeEvent: { layout: { width: 60 } } });
  expect(picture()?.props.src).toBe(`${settings.imageDeliveryPrefix}ramen/w=120`);
});

test('the button "Pick a cause" opens the partners on the impact tab, and does nothing in a flash message', () => {
  const navigate = jest.fn();
  const navigation = { navigate };
  renderWithStore(<GivingProgress impactCredits={0.5} isChallenge navigation={navigation} />);
  expect(screen.getByText('You have US$0.50 to give')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('Pick a cause'));
  expect(navigate).toHaveBeenCalledWith('GiveToPartners');

  renderWithStore(<GivingProgress impactCredits={0.5} navigation={navigation} />);
  expect(screen.getByText('You have US$0.5 to give')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('Pick a cause'));
  expect(navigate).toHaveBeenCalledTimes(1);
});
