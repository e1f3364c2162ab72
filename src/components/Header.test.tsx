/*
 * Checks how the header's props decide what a press does and what is drawn. The tests with a back
 * button press it and then look at two effects: the call on a fake navigation and the newest entry
 * of the analytics history. The last test covers the layout with the title on the left.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { getLatestHistory } from '@/tracking/analytics';
import { screens } from '@/tracking/vocabulary';

import { CustomText } from './CustomText';
import { Header } from './Header';

/**
 * `goBack` is a mock, since it is the call that the tests count.
 */
const stackWith = (canGoBack: boolean) => ({ isFocused: () => true, canGoBack: () => canGoBack, goBack: jest.fn() });
const pressBack = () => fireEvent.press(screen.getByTestId('header-back-button'));

test('the back button of a header goes back, and tells analytics which screen is left and which one opens', () => {
  const navigation = stackWith(true);
  render(<Header canGoBack navigation={navigation} previousScreen="profile" screen="feed" title="Settings" />);
  // The test ID is made from the title in lower case: "Settings" gives "settings-header".
  expect(screen.getByTestId('settings-header')).toBeOnTheScreen();
  pressBack();
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
  expect(getLatestHistory()[0]).toMatchObject({
    event: 'tap back',
    data: { source_screen: screens.feed, destination_screen: 'profile' },
  });
});

test('a header sends an unknown screen name to analytics unchanged', () => {
  render(<Header canGoBack navigation={stackWith(true)} screen="some_page" />);
  pressBack();
  // Unlike `toMatchObject`, this fails on any additional key with a value, so it also shows that
  // no destination is sent without `previousScreen`.
  expect(getLatestHistory()[0]?.data).toEqual({ source_screen: 'some_page' });
});

test('a header with its own `handleBack` neither navigates nor tells analytics', () => {
  const navigation = stackWith(true);
  const handleBack = jest.fn();
  // Earlier tests may have left events behind, so the history is compared with this state and not
  // with an empty list.
  const before = getLatestHistory();
  render(<Header canGoBack handleBack={handleBack} navigation={navigation} />);
  pressBack();
  expect(handleBack).toHaveBeenCalledTimes(1);
  expect(navigation.goBack).not.toHaveBeenCalled();
  expect(getLatestHistory()).toEqual(before);
});

test('a header with its title on the left has no back button', () => {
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
  // `canGoBack` and `leftComponent` are both passed above, yet `titleLeft` wins over them. The
  // right side stays.
  expect(screen.queryByTestId('header-back-button')).toBeNull();
  expect(screen.queryByText('left')).toBeNull();
  expect(screen.getByText('right')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('Singapore'));
  expect(open).toHaveBeenCalledTimes(1);
});
