/*
 * Checks the loaded language tables against the English one, then checks `translationFaults`
 * itself on small tables made for the purpose. The real tables must be loaded before the first
 * test, because `COPY` gives the English texts for a language that is not loaded yet.
 */
import { COPY, loadTexts } from '../copy';
import { rules as es } from './rules/es';
import { rules as fr } from './rules/fr';
import { rules as itRules } from './rules/it';
import { rules as ja } from './rules/ja';
import { rules as pt } from './rules/pt';
import { rules as zh } from './rules/zh';
import { translationFaults } from './translationFaults';
import type { TranslationRules } from './translationRules';

const rulesByCode = { es, fr, it: itRules, pt, ja, zh };
/**
 * English has no rules and so is not among the codes; the tests that also apply to it add 'en'
 * themselves.
 */
const codes = Object.keys(rulesByCode) as (keyof typeof rulesByCode)[];

// A failed load resolves to false instead of rejecting, so it does not stop the run here. The
// first test would then report the English texts that stand in.
beforeAll(() => Promise.all(codes.map(loadTexts)));

test.each(codes)('%s: all texts are translated, with the same placeholders and tags as in English', (code) => {
  // Comparing with an empty list, rather than counting, prints the path and the reason of each
  // fault when the test fails.
  expect(translationFaults(COPY.en, COPY[code], rulesByCode[code])).toEqual([]);
});

test.each(['en', ...codes] as const)('%s: no two options of a list have the same name', (code) => {
  const { salesPostForm, sustainabilityLabels } = COPY[code];
  // Each group of labels is a list of its own, so the same label may occur in two groups.
  const lists = [
    Object.values(salesPostForm.categories),
    ...Object.values(sustainabilityLabels).map((labels) => labels.map(({ label }) => label)),
  ];
  // A set drops duplicates: five names with one repeated give a set of four, and the lengths
  // differ.
  for (const list of lists) expect(list).toHaveLength(new Set(list).size);
});

test.each(['en', ...codes] as const)('%s: in the title of a reward, the amount is inside the <reward> tags', (code) => {
  // `[^<]*` cannot cross another tag, so `<reward>You</reward> {{rewardAmount}}` does not match.
  expect(COPY[code].reviewReward.title).toMatch(/<reward>[^<]*\{\{rewardAmount\}\}[^<]*<\/reward>/);
});

describe('translationFaults', () => {
  const english = {
    greeting: 'Hello {{name}}',
    tagged: 'Be <strong>kind</strong>',
    rest: ' and more',
    tags: 'Tags',
    days: ['Monday', 'Tuesday'],
    mail: 'Write to team@example.com',
  };
  const spanish = {
    greeting: 'Hola, {{name}}',
    tagged: 'Sé <strong>amable</strong>',
    rest: ' y más',
    tags: 'Tags',
    days: ['lunes', 'martes'],
    mail: 'Escribe a team@example.com',
  };
  const rules: TranslationRules = { sameAsEnglish: ['tags'], sharedWords: [], hasSpacesBetweenWords: true };
  // Changing an existing key keeps its place, while a new key lands at the end, so only the latter
  // upsets the comparison of keys.
  const faults = (change: object) => translationFaults(english, { ...spanish, ...change }, rules);

  test('finds no faults in a correct translation', () => {
    expect(faults({})).toEqual([]);
  });

  test.each([
    ['a placeholder is missing', { greeting: 'Hola' }, 'greeting'],
    ['a placeholder was translated', { greeting: 'Hola, {{nombre}}' }, 'greeting'],
    ['there is a surplus brace', { greeting: 'Hola, {{name}}}' }, 'greeting'],
    ['a tag is missing', { tagged: 'Sé amable' }, 'tagged'],
    ['a fragment has lost its leading space', { rest: 'y más' }, 'rest'],
    ['a text is still English', { rest: ' and more' }, 'rest'],
    ['a word that stays English was translated', { tags: 'Etiquetas' }, 'tags'],
    ['a list is too short', { days: ['lunes'] }, 'days'],
    ['an email address was changed', { mail: 'Escribe a equipo@example.com' }, 'mail'],
    ['a text is empty', { mail: '' }, 'mail'],
    ['there is a surplus key', { more: 'Más' }, 'The table'],
  ])('reports that %s', (_, change, path) => {
    // Only the first fault counts, as an empty `mail` also lacks its address. The space after the
    // path tells `days` from `days.0`: a short list is reported as a whole.
    expect(faults(change)[0]).toMatch(new RegExp(`^${path} `));
  });

  test.each([
    ['Prêt\u00a0? « Oui »', 1],
    ['Prêt ?', 1],
    ['Prix: 5 €', 1],
    ['Prêt\u00a0?! 100\u00a0% à http://example.com\u00a0: «\u00a0Oui\u00a0»', 0],
  ])('checks French punctuation for non-breaking spaces: %s', (text, count) => {
    // The samples have no placeholders or outer spaces and differ from "Ready", so only the
    // punctuation rule can add a fault. It adds one at most, however many marks are loose.
    const french = { ...rules, sameAsEnglish: [], hasSpaceBeforeMarks: true };
    expect(translationFaults({ text: 'Ready' }, { text }, french)).toHaveLength(count);
  });

  test('lets the rules allow missing placeholders and choose the script of the app’s name', () => {
    const japanese: TranslationRules = {
      sameAsEnglish: [],
      sharedWords: [],
      withoutPlaceholders: ['a'],
      hasSpacesBetweenWords: false,
      latinName: ['b'],
    };
    const table = { a: 'zorvela {{name}}', b: 'Join zorvela', c: 'Use zorvela' };
    const paths = (translation: typeof table) =>
      translationFaults(table, translation, japanese).map((fault) => fault.split(' ')[0]);
    expect(paths({ a: 'ゾルヴェラ', b: 'zorvelaへ', c: 'ゾルヴェラを使う' })).toEqual([]);
    // `a` keeps a placeholder it must drop, `b` lacks the Latin name and `c` has it without being
    // listed.
    expect(paths({ a: 'ゾルヴェラ{{name}}', b: 'ゾルヴェラへ', c: 'zorvelaを使う' })).toEqual(['a', 'b', 'c']);
  });
});
