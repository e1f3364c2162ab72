import { config } from '@/app/config';
import { parseAddress } from '@/app/utils/parseAddress';

import { ROUTE_NAMES } from './routes';
import type { ScreenName, ScreenParams } from './screenParams';

/** The params of any one screen. */
type Params = { [Name in ScreenName]: NonNullable<ScreenParams[Name]> }[ScreenName];
/** The names of all params of all screens. */
type NameIn<Each> = Each extends unknown ? keyof Each : never;
/** The types that a param has on the screens that take it. */
type ValueIn<Each, Name> = Each extends unknown ? (Name extends keyof Each ? Each[Name] : never) : never;

/** Turns the text of an address into the value that screens expect; undefined if the text is invalid. */
type Reader<Value> = (text: string) => Value | undefined;

const text: Reader<string> = (given) => given;
const flag: Reader<boolean> = (given) => (/^(true|false)$/.test(given) ? given === 'true' : undefined);
const count: Reader<number> = (given) => (/^\d{1,9}$/.test(given) ? Number(given) : undefined);
/** For params that become part of another address: only letters, digits, "_" and "-". */
const word: Reader<string> = (given) => (/^[\p{L}\p{M}\p{N}_-]+$/u.test(given) ? given : undefined);

function parse(given: string): unknown {
  try {
    return JSON.parse(given);
  } catch {
    return undefined;
  }
}

const texts: Reader<string[]> = (given) => {
  const list = parse(given);
  return Array.isArray(list) && list.every((item) => typeof item === 'string') ? list : undefined;
};

/** Takes only the id or slug of a record: an address must not decide what a page says about it. */
const record: Reader<{ _id?: string; slug?: string }> = (given) => {
  const { _id, slug } = Object(parse(given)) as Record<string, unknown>;
  if (typeof _id === 'string') return { _id };
  return typeof slug === 'string' ? { slug } : undefined;
};

/** For the in-app browser. It has no address bar, so links from outside may open only the product's own pages in it. */
const ownPage: Reader<string> = (given) =>
  parseAddress(given)?.href.startsWith(config.app.webRootURL) ? given : undefined;

/** The screens that may follow the media picker. */
const pickerSteps: readonly string[] = [
  ROUTE_NAMES.EDIT_PROFILE,
  ROUTE_NAMES.EDIT_REVIEW_MODAL,
  ROUTE_NAMES.GENERAL_POST,
  ROUTE_NAMES.LISTING,
  ROUTE_NAMES.REVIEW_HUB,
  ROUTE_NAMES.STEP_1_SELECT_SOURCE,
];
const pickerStep: Reader<string> = (given) => (pickerSteps.includes(given) ? given : undefined);

/** Only the app itself passes these: functions, and lists that do not fit into an address. */
const appOnly = null;

/**
 * How each param of a screen is read from an address. Strangers write addresses too, so a param
 * without a reader never comes from one.
 */
const readers: { [Name in NameIn<Params>]: Reader<ValueIn<Params, Name>> | null } = {
  article: record,
  auth: text,
  authType: text,
  brand: record,
  brands: texts,
  categories: appOnly,
  category: word,
  channelId: text,
  collection: record,
  collectionID: text,
  cuisines: appOnly,
  customHandleBack: appOnly,
  deleteReason: text,
  dish: record,
  email: text,
  engagement_action: text,
  entity: record,
  entityId: text,
  entityType: text,
  entity_id: text,
  entity_type: text,
  exploreInterests: appOnly,
  feedType: text,
  followedByScreen: flag,
  from: text,
  fromIntro: flag,
  hasPurchaseLink: flag,
  hashtagID: text,
  header: text,
  hideTabBar: flag,
  index: count,
  isDonation: flag,
  isUserViewer: flag,
  isViewer: flag,
  item: record,
  language: text,
  likedArticles: texts,
  likedCollections: texts,
  name: text,
  nextScreen: pickerStep,
  openTodaysDiaryEntry: flag,
  params: appOnly,
  poked: texts,
  previousScreen: text,
  product: record,
  productId: text,
  productName: text,
  providerId: text,
  query: text,
  reasonText: text,
  reportReason: text,
  responseTo: appOnly,
  restaurant: record,
  // Records for one screen, ids for another: no single reader fits.
  restaurants: appOnly,
  returnToPreviousScreen: flag,
  review: record,
  screen: text,
  searchTerm: text,
  sectionKey: word,
  selectedAlbum: appOnly,
  selectedIdentity: text,
  selectedInterests: texts,
  selectedUniqueTags: texts,
  sellerId: text,
  sellerName: text,
  showInterestSubmittedToast: flag,
  slugId: text,
  sourceScreen: text,
  submitOptionals: appOnly,
  tag: text,
  threadId: text,
  title: text,
  type: text,
  uid: text,
  uniqueTags: texts,
  updateCuisines: appOnly,
  uri: ownPage,
  user: record,
  userFollowedBrands: texts,
  userFollowedCollections: texts,
  userFollowedRestaurants: texts,
  userID: text,
  userId: text,
  username: text,
  users: texts,
  viewer: record,
};

const readerOf = (name: string): Reader<unknown> | null =>
  Object.hasOwn(readers, name) ? readers[name as keyof typeof readers] : null;

/** The named params of an address's query, with the types that screens expect. If one is repeated, the first counts. */
export function readParams(query: URLSearchParams, names: Iterable<string>): Record<string, unknown> {
  const params: Record<string, unknown> = {};
  for (const name of names) {
    const given = query.get(name);
    const value = given === null ? undefined : readerOf(name)?.(given);
    if (value !== undefined) params[name] = value;
  }
  return params;
}

function textOf(value: unknown): string {
  if (typeof value === 'string') return value;
  const { _id, id, slug } = Object(value) as Record<string, unknown>;
  return JSON.stringify(_id || id || slug ? { _id: _id ?? id, slug } : value) ?? '';
}

/** The params that fit into an address, so that `readParams` brings them back. */
export function writeParams(params: object): Record<string, string> {
  const entries = Object.entries(params).map(([name, value]) => [name, textOf(value)] as const);
  return Object.fromEntries(entries.filter(([name, asText]) => asText && readerOf(name)?.(asText) !== undefined));
}
