/*
 * Runs the tagging hook against a simulated text field and checks the annotated text that remains
 * after a series of edits. Each row gives the initial markup, the key presses and the expected
 * markup. The presses change the field's own text and report it to the hook, which may write back
 * through the field's handle. In the end the field, the hook's plain text, the coloured pieces and
 * the entities have to agree.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { startSandbox } from '@test/startSandbox';

import type { TextSelection } from '@/platform/colouredInput.types';
import type { MentionSuggestion } from '@/state/records/mentionSuggestion';
import { makeStore } from '@/state/store';

import { colouredPieces } from './pieces';
import { readTaggedText } from './public/taggedText';
import { useTagging } from './useTagging';

const ann = '@[ann](user-1)';
const oat = '@[Oat Co](brand-2)';
const vegan = '#[vegan](hashtag-3)';

/**
 * Type and id are joined when one is picked, so "user" and "1" give the `user-1` of the markup
 * above.
 */
const suggestions = {
  ann: { id: '1', name: 'ann', type: 'user' },
  oat: { id: '2', name: 'Oat Co', type: 'brand' },
  vegan: { id: '3', name: 'vegan', type: 'hashtag' },
} satisfies Record<string, MentionSuggestion>;

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={makeStore()}>{children}</Provider>;

/** Simulates the text field of a browser, with its own text, cursor and undo history, and somebody who types. */
function openField(taggedText: string) {
  startSandbox();
  const { result } = renderHook(() => useTagging({ taggedText, pause: 100 }), { wrapper });
  let text = result.current.plainText;
  let selection: TextSelection = { start: text.length, end: text.length };
  const past: string[] = [];

  // Reads `result.current` at the time of the call, so that each letter reaches the handler of the
  // latest render.
  const report = (isUndo = false) => act(() => result.current.field.onChange({ text, selection, isUndo }));
  const enter = (letters: string) => {
    past.push(text);
    text = text.slice(0, selection.start) + letters + text.slice(selection.end);
    const cursor = selection.start + letters.length;
    selection = { start: cursor, end: cursor };
    report();
  };
  // The hook has updated its own state when it calls this, so nothing is reported back. The
  // replaced text still goes into the history, which lets undo return to it.
  result.current.field.handle.current = {
    focus: () => {},
    show(next, cursor) {
      past.push(text);
      text = next;
      selection = { start: cursor, end: cursor };
    },
  };

  return {
    // Getters, because text and hook result are replaced with every edit; a plain property would
    // keep the first value.
    get text() {
      return text;
    },
    get tagging() {
      return result.current;
    },
    /** Puts the cursor before the given words, or selects them. */
    put(words: string, isOver = false) {
      // Finds the first occurrence, so the words must be in the text and be unambiguous.
      const start = text.indexOf(words);
      selection = { start, end: isOver ? start + words.length : start };
    },
    type: (letters: string) => [...letters].forEach(enter),
    paste: enter,
    /** An input method enters every stage of a word in place of the one before. */
    compose(...stages: string[]) {
      const { start } = selection;
      for (const stage of stages) {
        enter(stage);
        // Selects the stage just entered, so that the next one replaces it. The last stage is
        // recognised by its text, so no earlier stage may equal it.
        if (stage !== stages.at(-1)) selection = { start, end: start + stage.length };
      }
    },
    delete() {
      // Takes a whole code point: deleting 🥑 moves the start back by 2 code units. At the start of
      // the text there is no letter and nothing is removed.
      const letter = [...text.slice(0, selection.start)].at(-1) ?? '';
      if (selection.start === selection.end) selection = { ...selection, start: selection.start - letter.length };
      enter('');
    },
    undo() {
      text = past.pop() ?? '';
      selection = { start: text.length, end: text.length };
      report(true);
    },
    // Picking needs only the keyword that typing has set, not search results, so no row waits for
    // the pause.
    pick: (name: keyof typeof suggestions) => act(() => result.current.select(suggestions[name])),
  };
}

type Keys = ReturnType<typeof openField>;

const selectAll = (keys: Keys) => keys.put(keys.text, true);

test.each<[what: string, begin: string, press: (keys: Keys) => void, annotatedText: string]>([
  [
    'a member, a brand and a hashtag picked one after the other',
    '',
    (keys) => {
      // The spaces after the mentions are not typed: picking at the end of the text adds them.
      keys.type('Hi @an');
      keys.pick('ann');
      keys.type('try @oa');
      keys.pick('oat');
      keys.type('#veg');
      keys.pick('vegan');
    },
    `Hi ${ann} try ${oat} ${vegan} `,
  ],
  [
    'a mention picked in the middle of a text',
    'Hi  and all',
    (keys) => {
      // The cursor goes between the two spaces. As text follows it, picking adds no space and the
      // "!" lands right after the mention.
      keys.put(' and');
      keys.type('@an');
      keys.pick('ann');
      keys.type('!');
    },
    `Hi ${ann}! and all`,
  ],
  [
    'words typed before a mention, without a keyword',
    `${ann} is here`,
    (keys) => {
      keys.put('@ann');
      keys.type('So ');
      // Has no effect, since no keyword is being typed.
      keys.pick('oat');
    },
    `So ${ann} is here`,
  ],
  [
    'letters inside a mention',
    `Hi ${ann} there`,
    (keys) => {
      keys.put('nn there');
      keys.type('x');
    },
    'Hi @axnn there',
  ],
  [
    'letters right after a mention',
    `${ann}${oat}`,
    (keys) => {
      keys.put('Oat');
      keys.type('+');
    },
    `${ann}+${oat}`,
  ],
  [
    'the last letter of a mention deleted and typed again',
    ann,
    (keys) => {
      keys.delete();
      keys.type('n');
    },
    '@ann',
  ],
  [
    'a deletion across two mentions',
    `Hi ${ann} and ${oat}, ${vegan}`,
    (keys) => {
      keys.put('nn and Oa', true);
      keys.delete();
    },
    `Hi @at Co, ${vegan}`,
  ],
  [
    'a paste over one of two mentions',
    `${ann} and ${oat}`,
    (keys) => {
      keys.put('@ann', true);
      keys.paste('Everybody');
    },
    `Everybody and ${oat}`,
  ],
  [
    'a paste over everything',
    `${ann} and ${oat}`,
    (keys) => {
      selectAll(keys);
      keys.paste('New\nwords');
    },
    'New\nwords',
  ],
  ['markup typed by hand', 'So ', (keys) => keys.type(`${vegan}, ${ann}`), `So ${vegan}, ${ann}`],
  ['signs of markup in a pasted text', '', (keys) => keys.paste('See [this](page-1) @me'), 'See [this](page-1) @me'],
  [
    'emoji typed and deleted around a mention',
    `👩‍🌾${ann}🥑`,
    (keys) => {
      keys.delete();
      keys.type('🥕');
      keys.put('@ann');
      keys.type('🌱');
    },
    `👩‍🌾🌱${ann}🥕`,
  ],
  [
    'an emoji replaced by one that begins with the same code unit',
    `${ann} 😀`,
    (keys) => {
      // The diff works on code units: the shared first half counts as unchanged and only the
      // second is replaced. Joining has to make a whole emoji of them again.
      keys.put('😀', true);
      keys.paste('😃');
    },
    `${ann} 😃`,
  ],
  [
    'letters from right to left',
    `مرحبا ${ann} `,
    (keys) => {
      keys.type('שלום');
      keys.put('@ann');
      keys.type('יא ');
    },
    `مرحبا יא ${ann} שלום`,
  ],
  [
    'composed letters',
    `${ann} `,
    (keys) => {
      keys.compose('ㅎ', '하', '한');
      keys.compose('に', 'にほ', 'にほん', '日本');
      keys.put('@ann');
      keys.compose('n', 'ni', '你');
      keys.type('e\u0301');
    },
    `你e\u0301${ann} 한日本`,
  ],
  [
    'a hashtag that reads like a brand',
    '',
    (keys) => {
      keys.paste('#[brand-new](hashtag-3) ');
      keys.type('is new');
    },
    '#[brand-new](hashtag-3) is new',
  ],
  [
    'a picked mention undone',
    'Hi ',
    (keys) => {
      keys.type('@an');
      keys.pick('ann');
      keys.undo();
    },
    'Hi @an',
  ],
  [
    'a deleted mention brought back',
    `Hi ${ann} and ${oat}`,
    (keys) => {
      selectAll(keys);
      keys.delete();
      // The diff alone would bring back bare words; the markup comes from the annotated text
      // remembered when everything was deleted.
      keys.undo();
    },
    `Hi ${ann} and ${oat}`,
  ],
])('%s: text, markup and entities agree', (_what, begin, press, annotatedText) => {
  const keys = openField(begin);
  press(keys);
  // Read only after the presses, as destructuring copies the current values.
  const { tagging, text } = keys;
  expect(tagging.annotatedText).toBe(annotatedText);
  expect(tagging.plainText).toBe(text);
  expect(
    colouredPieces(tagging.parts)
      .map((piece) => piece.text)
      .join(''),
  ).toBe(text);
  expect(tagging.taggedEntities).toEqual(readTaggedText(annotatedText).taggedEntities);
});
