/*
 * Checks the text functions behind mentions without drawing a field. Stored values such as
 * "@[ann](user-42)" are parsed into parts whose joined text is what the member sees; keywords,
 * chosen suggestions and edits are then worked out from these parts. Carets count in the plain
 * text, not in the markup.
 */
import type { MentionSuggestion } from '@/state/records/mentionSuggestion';

import { generateValueWithAddedSuggestion } from './public/addSuggestion';
import { generateValueFromPartsAndChangedText } from './public/editText';
import { getMentionPartSuggestionKeywords } from './public/keywords';
import { getValueFromParts, parseValue, PART_TYPES } from './public/parts';
import { generateNewSelection } from './public/predictSelection';
import { diffText } from './public/textDiff';

const [at] = PART_TYPES;
const parse = (value: string) => parseValue(value, PART_TYPES);
const caret = (position: number) => ({ start: position, end: position });

test.each([
  ['', ['']],
  ['@[ann](user-42)', ['*@ann']],
  ['Hi #[vegan](hashtag-12) and @[Oat Co](brand-9)', ['Hi ', '*#vegan', ' and ', '*Oat Co']],
  ['@[a](user-1)@[b](user-2)', ['*@a', '', '*@b']],
  ['x[a](b-c) @[b](user-2)!', ['x[a](b-c)', ' ', '*@b', '!']],
  ['#[brand-new](hashtag-3)', ['*brand-new']],
  ['no [link](here) @', ['no', ' [link](here)', ' @']],
])('"%s" is split into parts without gaps', (value, expected) => {
  const { plainText, parts } = parse(value);
  expect(parts.map(({ text, data }) => (data ? '*' : '') + text)).toEqual(expected);
  // The parts must cover the plain text and lead back to the very same value, so that nothing is
  // lost between reading and saving.
  expect(parts.map(({ text }) => text).join('')).toBe(plainText);
  expect(getValueFromParts(parts)).toBe(value);
  // Each part has to start where the one before it ended. An empty part, as between two adjoining
  // mentions, starts and ends at the same place.
  let end = 0;
  for (const { text, position } of parts) {
    expect(position).toEqual({ start: end, end: end + text.length });
    end = position.end;
  }
});

// One space may belong to a keyword, a second one or a line break ends it, and "@" right after a
// letter starts none.
test.each([
  ['@jo', 'jo'],
  ['@john smi', 'john smi'],
  ['@john smith x', undefined],
  ['@', ''],
  ['@ ', ' '],
  ['me@jo', undefined],
  ['@jo\nx', undefined],
  ['with 田中 @jo', 'jo'],
])('after "%s", the keyword for suggestions is "%s"', (text, expected) => {
  const { parts } = parse(text);
  expect(getMentionPartSuggestionKeywords(parts, text, caret(text.length), PART_TYPES)['@']).toBe(expected);
});

test('there is no keyword in a selection, in or right after a mention, or before the next "@"', () => {
  const { parts, plainText } = parse('@[ann](user-42) hi @bob');
  const keywordsAt = (start: number, end = start) =>
    getMentionPartSuggestionKeywords(parts, plainText, { start, end }, PART_TYPES)['@'];
  expect([keywordsAt(2), keywordsAt(4), keywordsAt(8), keywordsAt(9, 12)]).toEqual(Array(4).fill(undefined));
  expect(keywordsAt(12)).toBe('bob');
});

const john: MentionSuggestion = { id: '42', name: 'John', type: 'user' };

// A space is added after the mention at the end or before a line break, but not doubled before "
// and" nor put before "!". Square brackets in a name become round ones, as the markup uses square
// ones itself.
test.each([
  ['hi @jo', 6, john, 'hi @[John](user-42) '],
  ['@jo and', 3, john, '@[John](user-42) and'],
  ['@jo\nnext', 3, john, '@[John](user-42) \nnext'],
  ['@[a](user-1) @oa!', 6, { id: '9', name: 'Oat [Co]', type: 'brand' } as const, '@[a](user-1) @[Oat (Co)](brand-9)!'],
])('a chosen suggestion replaces the keyword in "%s"', (value, cursor, suggestion, expected) => {
  const { parts, plainText } = parse(value);
  const next = generateValueWithAddedSuggestion(parts, at!, plainText, caret(cursor), suggestion);
  expect(next).toBe(expected);
});

test('a mention becomes plain text when one of its letters changes', () => {
  const value = '@[ann](user-42) hi';
  const { parts, plainText } = parse(value);
  const edit = (text: string) => generateValueFromPartsAndChangedText(parts, plainText, text);
  expect(edit('@an hi')).toBe('@an hi');
  expect(edit('@ann hi!')).toBe(`${value}!`);
  expect(edit('@axnn hi')).toBe('@axnn hi');
  expect(edit('@@ann hi')).toBe('@@ann hi');
  expect(edit('Oh @ann hi')).toBe(`Oh ${value}`);
  expect(generateValueFromPartsAndChangedText([], '', 'hi @[ann](user-42)')).toBe('hi @[ann](user-42)');
});

test('the smallest difference between two texts is found, and very long ones count as replaced', () => {
  const diff = diffText('the cat sat here', 'the bad cat is here');
  const textWithout = (left: string) => diff.flatMap(({ kind, text }) => (kind === left ? [] : text)).join('');
  expect([textWithout('added'), textWithout('removed')]).toEqual(['the cat sat here', 'the bad cat is here']);
  // Seven characters change: "bad " and "i" are added, "at" is removed.
  expect(diff.flatMap(({ kind, text }) => (kind === 'unchanged' ? [] : [...text]))).toHaveLength(7);

  // The new text holds the whole old one and adds just four characters, yet at this length it is
  // reported as one removal and one addition.
  const [page, other] = ['ab'.repeat(10_000), 'ba'.repeat(10_001)];
  expect(diffText(page, `x${other}y`)).toEqual([
    { kind: 'removed', text: page },
    { kind: 'added', text: `x${other}y` },
  ]);
});

// On Android the caret follows the edit, so cutting "ell" out of "hello" leaves it at 1; on iOS
// the given selection comes back as it was.
test.each([
  ['android', caret(5), 'hello!', 'hello', caret(6)],
  ['android', caret(5), 'hello you', 'hello', caret(6)],
  ['android', caret(0), 'oh hello', 'hello', caret(3)],
  ['android', caret(2), 'hllo', 'hello', caret(4)],
  ['android', { start: 1, end: 4 }, 'ho', 'hello', caret(1)],
  ['ios', caret(5), 'hello!', 'hello', caret(5)],
] as const)(
  'on %s with the selection %j, a text that becomes "%s" instead of "%s" has the selection %j',
  (os, selection, text, oldText, expected) => {
    expect(generateNewSelection(os, selection, text, oldText)).toEqual(expected);
  },
);
