import { fireEvent, render, screen } from '@testing-library/react-native';

import { getLatestHistory } from '@/tracking/analytics';
import { screens } from '@/tracking/vocabulary';

import { CustomText } from './CustomText';
import { Header } from './Header';

const stackWith = (canGoBack: boolean) => ({ isFocused: () => true, canGoBack: () => canGoBack, goBack: jest.fn() });
const pressBack = () => fireEvent.press(screen.getByTestId('header-back-button'));

test('the back button goes back and reports both screens to analytics', () => {
  const navigation = stackWith(true);
  render(<Header canGoBack navigation={navigation} previousScreen="profile" screen="feed" title="Settings" />);
  expect(screen.getByTestId('settings-header')).toBeOnTheScreen();
  pressBack();
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
  expect(getLatestHistory()[0]).toMatchObject({
    event: 'tap back',
    data: { source_screen: screens.feed, destination_screen: 'profile' },
  });
});

test('an unknown screen name is sent to analytics unchanged', () => {
  render(<Header canGoBack navigation={stackWith(true)} screen="some_page" />);
  pressBack();
  expect(getLatestHistory()[0]?.data).toEqual({ source_screen: 'some_page' });
});

test('a screen that handles the back button itself replaces navigation and analytics', () => {
  const navigation = stackWith(true);
  const handleBack = jest.fn();
  const before = getLatestHistory();
  render(<Header canGoBack handleBack={handleBack} navigation={navigation} />);
  pressBack();
  expect(handleBack).toHaveBeenCalledTimes(1);
  expect(navigation.goBack).not.toHaveBeenCalled();
  expect(getLatestHistory()).toEqual(before);
});

test('a title on the left takes the place of the back button', () => {
  const open = jest.fn();
  render(
    <Header
      canGoBack
      isTitleClickable
      leftComponent={<CustomText>left</CustomText>}
      rightComponent={<CustomText>right</CustomText>}
      title="Singapore"
      titleClickHandler={open}
      titleLeft
    />,
  );
  expect(screen.queryByTestId('header-back-button')).toBeNull();
  expect(screen.queryByText('left')).toBeNull();
  expect(screen.getByText('right')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('Singapore'));
  expect(open).toHaveBeenCalledTimes(1);
});
