/*
 * Runs the location button and the country chooser together, joined by a small host component that
 * holds the chosen code and whether the chooser is open. The tests press and type as a person
 * would, then check the rows, the choice handed to the host and the latest analytics event. Rows
 * are recognised by their accessibility labels, so the wording of those labels matters here.
 */
import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';

import { renderWithStore } from '@test/renderApp';

import { getLatestHistory } from '@/tracking/analytics';

import { ChangeLocation } from './ChangeLocation';
import { YourLocation } from './YourLocation';

/**
 * Shared by the tests in this file, so it is cleared before each one; otherwise the check that
 * closing chooses nothing would see earlier calls.
 */
const choices = jest.fn();
beforeEach(() => choices.mockClear());

/** The location button and the country chooser, as a screen combines them. */
function CountryPicker({ first = '', showTheWorld = false }: { first?: string; showTheWorld?: boolean }) {
  const [countryCode, setCountryCode] = useState(first);
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <YourLocation countryCode={countryCode} handleModalActive={() => setIsOpen(true)} size={16} />
      <ChangeLocation
        changeCountryCode={(choice) => {
          choices(choice);
          setCountryCode(choice.countryCode);
        }}
        countryCode={countryCode}
        handleModalActive={() => setIsOpen(false)}
        screen="feed"
        searchType="countryFeed"
        showTheWorld={showTheWorld}
        visible={isOpen}
      />
    </>
  );
}

const openChooser = () => userEvent.press(screen.getByRole('button', { name: 'select country' }));
const type = (text: string) => userEvent.type(screen.getByLabelText('Search'), text);
/**
 * The prefix "change country to " is 18 characters long, so the slice leaves only the country's
 * name.
 */
const rows = () =>
  screen.queryAllByLabelText(/^change country to/).map((row) => row.props.accessibilityLabel.slice(18));
const current = () => screen.queryByRole('button', { name: /^change country to/, selected: true });

test('a country is found by the beginning of its name and chosen', async () => {
  renderWithStore(<CountryPicker showTheWorld />);
  expect(screen.getByText('Anywhere')).toBeOnTheScreen();
  await openChooser();
  expect(rows().slice(0, 2)).toEqual(['Anywhere', 'Afghanistan']);
  expect(current()).toHaveAccessibleName('change country to Anywhere');

  // The chooser trims and lower-cases the text, so this searches for "uni".
  await type(' uNi ');
  // The row of the current choice is drawn only while the search field is empty.
  expect(current()).toBeNull();
  expect(rows()).toEqual([
    'United Arab Emirates',
    'United Kingdom',
    'United States',
    'United States Minor Outlying Islands',
  ]);
  await userEvent.press(screen.getByText('United Kingdom'));
  expect(choices).toHaveBeenCalledWith({ key: 'countryFeed', countryCode: 'GB' });
  // The source is the name "Anywhere" because the code was empty; the destination is a code, since
  // one was chosen.
  expect(getLatestHistory()[0]).toMatchObject({
    event: 'change country',
    data: { screen_name: 'feed', source_country: 'Anywhere', destination_country: 'GB' },
  });
  expect(rows()).toEqual([]);
  expect(screen.getByText('United Kingdom')).toBeOnTheScreen();

  await openChooser();
  // The chosen country stands in its own row above the list and is filtered out of the list
  // itself, so it appears once.
  expect(rows().slice(0, 3)).toEqual(['United Kingdom', 'Anywhere', 'Afghanistan']);
  // Only the United Kingdom begins this way, and as the current choice it is left out of the
  // matches, so the list is empty.
  await type('united k');
  expect(screen.getByText('No results found')).toBeOnTheScreen();
});

test('closing the country list changes nothing and clears its search', async () => {
  renderWithStore(<CountryPicker first="SG" />);
  await openChooser();
  // On phones, the modal reports when it has slid up.
  fireEvent(screen.getByLabelText('Search'), 'show');
  expect(getLatestHistory()[0]).toMatchObject({ event: 'view change country' });
  await type('xyz');
  await userEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(getLatestHistory()[0]).toMatchObject({ event: 'close modal', data: { screen_name: 'change_country' } });
  expect(choices).not.toHaveBeenCalled();

  await openChooser();
  // The row of the current country is back on top, which shows that "xyz" was cleared on closing.
  expect(rows()[0]).toBe('Singapore');
  expect(rows()).not.toContain('Anywhere');
});

test('no row is selected when no country is chosen and "Anywhere" is not offered', async () => {
  renderWithStore(<CountryPicker />);
  await openChooser();
  expect(current()).toBeNull();
  expect(rows()[0]).toBe('Afghanistan');
});

test.each([
  ['GB', '🇬🇧'],
  ['', '🌎'],
])('in the feed, the country button for "%s" shows "%s", and is hidden in "Your feed"', (countryCode, emoji) => {
  // It is the screen name "feed" that selects the look with only a flag; `isYourFeed` hides the
  // button only in that look.
  const button = { countryCode, handleModalActive: () => {}, screen: 'feed', size: 16 };
  renderWithStore(<YourLocation {...button} />);
  expect(screen.getByText(emoji)).toBeOnTheScreen();
  screen.unmount();
  renderWithStore(<YourLocation {...button} isYourFeed />);
  expect(screen.queryByLabelText('select country')).toBeNull();
});
