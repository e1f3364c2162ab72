/*
 * Renders small shared components one at a time and checks what they show, which props they pass
 * on and what they report when pressed. Platform, language and clock are switched for some tests
 * and put back at their end, since other tests rely on the usual ones.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { i18n } from '@/i18n/i18n';
import { analyticsRecorder } from '@/platform/analytics.web';
import { setOs } from '@/platform/device.web';
import { renderWithStore } from '@test/renderApp';

import { Emoji } from './Emoji';
import { FetchingData } from './FetchingData';
import { FollowButton } from './FollowButton';
import { isItWhite } from './isItWhite';
import { OverallRating } from './OverallRating';
import { Sections } from './Sections';
import { Stars } from './Stars';
import { TimeAgo } from './TimeAgo';

// Scores go to the nearest half star, and ties go up: 3.25 is 6.5 halves, so 7 halves or 3.5 stars
// are filled. Scores above the scale stop at 5, and a missing or invalid score fills none.
test.each([
  [3.24, 3],
  [3.25, 3.5],
  [3.75, 4],
  [4.8, 5],
  [7, 5],
  [0, 0],
  [null, 0],
  [NaN, 0],
])('a score of %p fills %p stars', (overall, filled) => {
  renderWithStore(<OverallRating overall={overall} />);
  // The number is read from the props of `Stars`, so the test does not depend on how stars are
  // drawn.
  expect(screen.UNSAFE_getByType(Stars).props.filled).toBe(filled);
});

// The same globe needs another size and offset on each platform, while flags and sparkles have
// sizes of their own.
test.each([
  ['android', 'earth_americas', '🌎', { fontSize: 24, marginTop: -3 }],
  ['ios', 'earth_americas', '🌎', { fontSize: 28, marginTop: 0 }],
  ['ios', 'flag-fr', '🇫🇷', { fontSize: 32 }],
  ['ios', 'sparkles', '✨', { fontSize: 18 }],
] as const)('on %s the emoji %s is drawn as %s', (os, name, character, look) => {
  setOs(os);
  renderWithStore(<Emoji name={name} />);
  expect(screen.getByText(character)).toHaveStyle(look);
  setOs('android');
});

test('a relative date is kept up to date while it is on the screen, also in another language', async () => {
  // The fake clock must be in place before rendering, so that the timer of the component and the
  // current time both follow it.
  jest.useFakeTimers();
  renderWithStore(<TimeAgo date={new Date().toISOString()} />);
  expect(screen.getByText('a few seconds ago')).toBeOnTheScreen();
  act(() => jest.advanceTimersByTime(3 * 60_000));
  expect(screen.getByText('3 minutes ago')).toBeOnTheScreen();
  // The component is not rendered again from outside: it has to notice the new language by itself.
  await act(() => i18n.changeLanguage('fr'));
  expect(screen.getByText('il y a 3 minutes')).toBeOnTheScreen();
  await act(() => i18n.changeLanguage('en'));
  jest.useRealTimers();
});

test('the follow button reports every press and does not change by itself', () => {
  const follow = jest.fn();
  const { rerender } = renderWithStore(<FollowButton follow={follow} isFollowing={false} language="en" />);
  fireEvent.press(screen.getByText('Follow'));
  // The label follows the `isFollowing` prop alone, so it changes only with the `rerender` below.
  expect(screen.getByText('Follow')).toBeOnTheScreen();
  rerender(<FollowButton follow={follow} isFollowing language="en" />);
  fireEvent.press(screen.getByText('Following'));
  expect(follow).toHaveBeenCalledTimes(2);
});

test('a press on a section is reported to the page and to analytics', () => {
  const handleSection = jest.fn();
  renderWithStore(
    <Sections
      active="recent"
      display={{}}
      handleSection={handleSection}
      screen="brand"
      sections={['recent', 'most reviewed']}
    />,
  );
  fireEvent.press(screen.getByText('Most Reviewed'));
  // The handler gets the section as it stands in the list, not its capitalised label, together
  // with its index counted from 0.
  expect(handleSection).toHaveBeenCalledWith('most reviewed', 1);
  // Only the last event is checked, because the recorder is not emptied in these tests.
  expect(analyticsRecorder.calls.at(-1)?.given[0]).toBe('toggle_to_most_reviewed');
});

test('the text about an empty list has no spinner above it', () => {
  renderWithStore(<FetchingData hideLoading text="No dishes" />);
  expect(screen.getByText('No dishes')).toBeOnTheScreen();
  // `queryByTestId` gives null for a missing element, where `getByTestId` would throw.
  expect(screen.queryByTestId('loader')).toBeNull();
});

// Upper and lower case both count for the hex forms, but the name must be in lower case. A colour
// that is merely close to white does not count.
test.each([
  ['white', true],
  ['#FFF', true],
  ['#ffffff', true],
  ['White', false],
  ['#fffffe', false],
])('the icon colour "%s" counts as white: %s', (color, expected) => expect(isItWhite(color)).toBe(expected));
