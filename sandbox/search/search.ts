/*
 * Answers a search request with one page of hits. The parameters are merged first, then the
 * entries of the index are narrowed down by the typed words and the filters, sorted by merit and
 * cut to the page. Fields that weren't asked for are dropped last, so filters can still use them.
 */
import { Refusal } from '../frame/Refusal';
import { normalized } from '../records/common';
import type { World } from '../world/World';
import { type FacetFilters, filterOf } from './filters';
import { indexes } from './indexes';

interface Parameters {
  query?: string;
  page?: number | string;
  hitsPerPage?: number | string;
  filters?: string;
  facetFilters?: FacetFilters;
  attributesToRetrieve?: string[];
}

export interface SearchRequest extends Parameters {
  /** All parameters together, as an object or a query string. */
  params?: string | Parameters;
}

function parametersOf({ params = {}, ...request }: SearchRequest): Parameters {
  // Where both name the same parameter, the one inside `params` wins.
  if (typeof params === 'object') return { ...request, ...params };
  // A query string holds nothing but text, so lists such as `facetFilters=[["categories:a"]]`
  // arrive as JSON and are parsed here.
  const entries = [...new URLSearchParams(params)].map(([name, text]) => [
    name,
    text.startsWith('[') ? JSON.parse(text) : text,
  ]);
  return { ...request, ...Object.fromEntries(entries) };
}

const wordsOf = (text: string): string[] =>
  normalized(text)
    .split(/[^\p{L}\p{N}]+/u)
    .filter(Boolean);

/** Chinese and Japanese have no spaces between words, so their words are found anywhere in a text. */
const isWithoutSpaces = (text: string) => /[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}]/u.test(text);

/** Whether each typed word is the beginning of a word in the text. */
function isFound(typed: string[], text: string): boolean {
  // The order of the words doesn't matter: "le gr" finds "green leaf", but "eaf" doesn't. An empty
  // query has no words, so it finds every text.
  const words = wordsOf(text);
  return typed.every((start) =>
    words.some((word) => word.startsWith(start) || (isWithoutSpaces(start) && word.includes(start))),
  );
}

/** One page of the hits, in the format of the search service. */
export function search(world: World, indexName: string, request: SearchRequest) {
  // Checking for an own property keeps inherited names such as "constructor" from passing as an
  // index.
  const entriesOf = Object.hasOwn(indexes, indexName) ? indexes[indexName] : undefined;
  if (!entriesOf) throw new Refusal(404, `Index ${indexName} does not exist`, { status: 404 });
  const parameters = parametersOf(request);
  const { query = '', attributesToRetrieve: fields = ['*'] } = parameters;
  // Both can be text when they come from a query string, and the calculations below need numbers.
  const [page, hitsPerPage] = [Number(parameters.page ?? 0), Number(parameters.hitsPerPage ?? 20)];
  const typed = wordsOf(query);
  const isChosen = filterOf(parameters);
  const hits = entriesOf(world)
    .filter(({ text, hit }) => isFound(typed, text) && isChosen(hit))
    .sort((a, b) => b.merit - a.merit)
    .map(({ hit }) => hit);
  const isRetrieved = ([field]: [string, unknown]) =>
    field === 'objectID' || fields.includes('*') || fields.includes(field);
  // Pages count from 0: with 45 hits and 20 per page, page 1 holds the hits 20 to 39 and `nbPages`
  // is 3. `nbHits` counts all matches, and a page beyond the end is empty.
  return {
    hits: hits
      .slice(page * hitsPerPage, (page + 1) * hitsPerPage)
      .map((hit) => Object.fromEntries(Object.entries(hit).filter(isRetrieved))),
    nbHits: hits.length,
    page,
    nbPages: Math.ceil(hits.length / hitsPerPage),
    hitsPerPage,
    exhaustiveNbHits: true,
    query,
    params: String(new URLSearchParams({ query, page: String(page), hitsPerPage: String(hitsPerPage) })),
    index: indexName,
    processingTimeMS: 1,
  };
}
