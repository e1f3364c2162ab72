import { Refusal } from '../frame/Refusal';
import type { Hit } from './indexes';

type Test = (hit: Hit) => boolean;

/** Whether a hit has the value that "location.countryCode:SG" asks for. */
function isEqual(term: string): Test {
  const [, field, value] = /^([^:]+):"?([^"]*)"?$/.exec(term) ?? [];
  if (!field) throw new Refusal(400, `Nobody understands the filter "${term}"`);
  return (hit) => {
    const found = field.split('.').reduce<unknown>((part, key) => (part as Hit | undefined)?.[key], hit);
    return [found].flat().some((one) => String(one ?? '') === value) && value !== '';
  };
}

/** Reads 'location.countryCode:SG AND NOT (objectID:a OR objectID:b)'. */
function readFilters(text: string): Test {
  const tokens = text.match(/[()]|[^\s():]+:"[^"]*"|[^\s()]+/g) ?? [];

  function either(): Test {
    const tests = [both()];
    while (tokens[0] === 'OR' && tokens.shift()) tests.push(both());
    return (hit) => tests.some((test) => test(hit));
  }
  function both(): Test {
    const tests = [one()];
    while (tokens[0] === 'AND' && tokens.shift()) tests.push(one());
    return (hit) => tests.every((test) => test(hit));
  }
  function one(): Test {
    const token = tokens.shift() ?? '';
    if (token === 'NOT') {
      const test = one();
      return (hit) => !test(hit);
    }
    if (token !== '(') return isEqual(token);
    const test = either();
    if (tokens.shift() !== ')') throw new Refusal(400, 'A bracket in the filters stays open');
    return test;
  }

  const test = either();
  if (tokens.length > 0) throw new Refusal(400, `The filters go on with "${tokens.join(' ')}"`);
  return test;
}

export type FacetFilters = string | (string | string[])[];

/** All filters of the list have to match, but only one of each inner list. A "-" before the value negates it. */
function readFacetFilters(given: FacetFilters): Test {
  const tests = [given].flat().map((part) => {
    const choices = [part].flat().map((term) => {
      const test = isEqual(term.replace(':-', ':'));
      return term.includes(':-') ? (hit: Hit) => !test(hit) : test;
    });
    return (hit: Hit) => choices.some((test) => test(hit));
  });
  return (hit) => tests.every((test) => test(hit));
}

/** Combines `filters` and `facetFilters`. */
export function filterOf({ filters, facetFilters }: { filters?: string; facetFilters?: FacetFilters }): Test {
  const tests = [filters ? readFilters(filters) : [], facetFilters ? readFacetFilters(facetFilters) : []].flat();
  return (hit) => tests.every((test) => test(hit));
}
