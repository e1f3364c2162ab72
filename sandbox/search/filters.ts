/*
 * Turns the filter parameters of a search into one function that tells whether a hit matches. A
 * filter text is cut into tokens, which nested readers take from the front of one shared list,
 * each leaving the rest to its caller. Whatever can't be read is refused with status 400 before
 * any hit is tested.
 */
import { Refusal } from '../frame/Refusal';
import type { Hit } from './indexes';

type Test = (hit: Hit) => boolean;

/** Reads a single condition, such as "location.countryCode:SG". */
function readCondition(term: string): Test {
  const [, field, value] = /^([^:]+):"?([^"]*)"?$/.exec(term) ?? [];
  if (!field) throw new Refusal(400, `Nobody understands the filter "${term}"`);
  return (hit) => {
    const actual = field.split('.').reduce<unknown>((part, key) => (part as Hit | undefined)?.[key], hit);
    // A list matches if one of its elements does: `categories:b` finds a hit with the categories a
    // and b. Numbers are compared as text, and an empty value matches nothing, not even a missing
    // field.
    return [actual].flat().some((one) => String(one ?? '') === value) && value !== '';
  };
}

/** Reads 'location.countryCode:SG AND NOT (objectID:a OR objectID:b)'. */
function readFilters(text: string): Test {
  // The quoted form has to come before the bare one, or `name:"Green Leaf"` would be split at the
  // space.
  const tokens = text.match(/[()]|[^\s():]+:"[^"]*"|[^\s()]+/g) ?? [];

  // OR binds more loosely than AND, since each side of it is read by `readAnd`: "a:1 OR b:2 AND
  // c:3" means a:1 OR (b:2 AND c:3).
  function readOr(): Test {
    const tests = [readAnd()];
    while (tokens[0] === 'OR' && tokens.shift()) tests.push(readAnd());
    return (hit) => tests.some((test) => test(hit));
  }
  function readAnd(): Test {
    const tests = [readOne()];
    while (tokens[0] === 'AND' && tokens.shift()) tests.push(readOne());
    return (hit) => tests.every((test) => test(hit));
  }
  function readOne(): Test {
    const token = tokens.shift() ?? '';
    if (token === 'NOT') {
      // Negates just the next condition or bracket, so "NOT a:1 AND b:2" still requires b:2.
      const test = readOne();
      return (hit) => !test(hit);
    }
    if (token !== '(') return readCondition(token);
    const test = readOr();
    if (tokens.shift() !== ')') throw new Refusal(400, 'A bracket in the filters stays open');
    return test;
  }

  const test = readOr();
  if (tokens.length > 0) throw new Refusal(400, `The filters go on with "${tokens.join(' ')}"`);
  return test;
}

export type FacetFilters = string | (string | string[])[];

/** All filters of the list have to match, but only one of each inner list. A "-" before the value negates it. */
function readFacetFilters(given: FacetFilters): Test {
  const tests = [given].flat().map((part) => {
    const choices = [part].flat().map((term) => {
      const test = readCondition(term.replace(':-', ':'));
      return term.includes(':-') ? (hit: Hit) => !test(hit) : test;
    });
    return (hit: Hit) => choices.some((test) => test(hit));
  });
  return (hit) => tests.every((test) => test(hit));
}

/** Combines `filters` and `facetFilters`. */
export function filterOf({ filters, facetFilters }: { filters?: string; facetFilters?: FacetFilters }): Test {
  // With neither parameter the list stays empty, and `every` then lets all hits through.
  const tests: Test[] = [];
  if (filters) tests.push(readFilters(filters));
  if (facetFilters) tests.push(readFacetFilters(facetFilters));
  return (hit) => tests.every((test) => test(hit));
}
