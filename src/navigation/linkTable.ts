import { getIDQueryFromSlug, idInSlug, isRecordId, recordIdOf, type RecordKind } from '@/app/utils/slugs';

import { homeScreenOf } from './navigators';
import type { ScreenName, ScreenParams } from './screenParams';
import type { TabName } from './stackScreens';

/** The address of a screen on the web site. `parse` reads its params from the address, `stringify` writes them. */
export interface ScreenLink<Params = object> {
  path: string;
  /** Older addresses of the same screen. */
  alias?: string[];
  /** The params that the query may hold. All others are ignored, since strangers write addresses too. */
  query?: (keyof Params & string)[];
  parse?: Record<string, (text: string) => unknown>;
  /** Returns an empty text if no address can name the param. */
  stringify?: Record<string, (value: never) => string>;
  /** Whether the address can show the screen with these params; by default it always can. */
  isFor?: (params: Partial<Params>) => boolean;
}

type ScreenLinks = { [Name in ScreenName]?: ScreenLink<NonNullable<ScreenParams[Name]>> };

/** The links by navigator. (The library's own type would make us repeat the params of every route.) */
export interface LinkTable {
  screens: Record<string, { initialRouteName?: string; screens: object }>;
}

type LinkedRecord = Parameters<typeof recordIdOf>[1];

/** If the id is invalid, the param is null, and the page says that it found nothing. */
const recordWithId = (kind: RecordKind, _id: string) => (isRecordId(kind, _id) ? { _id } : null);

/** A slug is the readable name of a record and, after the last "-", its id. */
const recordLink = (section: string, kind: RecordKind): ScreenLink => ({
  path: `${section}/:${kind}`,
  parse: { [kind]: (slug) => recordWithId(kind, idInSlug(slug)) },
  stringify: { [kind]: (record?: LinkedRecord) => recordIdOf(kind, record) ?? '' },
});

/** Screens that several tabs have. A tapped link opens in the current tab, or in another if that lacks the screen. */
const sharedLinks: ScreenLinks = {
  Article: {
    path: 'articles/:article',
    parse: { article: (slug) => (isRecordId('article', slug) ? { slug } : null) },
    stringify: { article: (article?: LinkedRecord) => article?.slug ?? '' },
  },
  Brand: recordLink('brands', 'brand'),
  Collection: recordLink('collections', 'collection'),
  // The short id of a dish belongs in `slugId`, not in `_id`.
  Dish: { ...recordLink('dishes', 'dish'), parse: { dish: getIDQueryFromSlug } },
  Tags: { path: 'hashtags/:tag', parse: { tag: (tag) => tag.replaceAll('#', '') } },
  Product: recordLink('products', 'product'),
  // Reviews have no name, so the whole slug is the id.
  Review: { ...recordLink('reviews', 'review'), parse: { review: (_id) => recordWithId('review', _id) } },
  Restaurant: recordLink('restaurants', 'restaurant'),
  // A link to a mentioned member also holds the id, since their name may have changed. The address bar needs none.
  Profile: { path: 'users/:username', query: ['userId'], stringify: { userId: () => '' } },
  StoreFront: { path: 'users/:username/store' },
  CreatePost: { path: 'create/:type' },
};

/** Screens that links open in one tab only. A link that is tapped in another tab opens the web site instead. */
const tabLinks: Record<TabName, ScreenLinks> = {
  FeedTab: {
    Feed: { path: 'feed' },
    Activity: { path: 'activity' },
    Step0TypeOrOnboarding: { path: 'create/review' },
    GeneralPostFormModal: { path: 'create/social' },
  },
  MapTab: { Map: { path: 'near' } },
  ExploreTab: {
    Explore: { path: 'explore', query: ['sectionKey', 'searchTerm'] },
    Collections: { path: 'users/:username/collections' },
  },
  MarketplaceTab: {
    Marketplace: { path: 'marketplace/:category?' },
    CreateListingComingSoon: { path: 'upcoming/listing' },
  },
  ImpactTab: {
    Challenge: { path: 'challenge' },
    // Only the viewer's own: the history of others has no page on the web site.
    RedemptionHistory: { path: 'redemption-history', isFor: ({ user }) => !user },
    GiveToPartners: { path: 'give-to-partners', alias: ['partners'] },
  },
};

/** Leaves out the fields that the navigation library does not know: it would refuse the links. */
const forLibrary = (links: ScreenLinks) =>
  Object.fromEntries(Object.entries(links).map(([name, { query: _, isFor: __, ...link }]) => [name, link]));

const tabTable = (tab: TabName, links: ScreenLinks) => ({
  initialRouteName: homeScreenOf(tab),
  screens: forLibrary(links),
});

/** The links for addresses from outside the app. The shared ones open in the explore tab. */
export const linkTable: LinkTable = {
  screens: {
    Main: {
      screens: {
        FeedTab: tabTable('FeedTab', tabLinks.FeedTab),
        ExploreTab: tabTable('ExploreTab', { ...tabLinks.ExploreTab, ...sharedLinks }),
        MapTab: tabTable('MapTab', tabLinks.MapTab),
        MarketplaceTab: tabTable('MarketplaceTab', tabLinks.MarketplaceTab),
        ImpactTab: tabTable('ImpactTab', tabLinks.ImpactTab),
      },
    },
    SimpleSignUp: {
      initialRouteName: 'SignUpSingleAuth',
      screens: { SignUpFormNew: 'signup', SignUpSingleAuth: 'signup/:auth' },
    },
  },
};

/** The site's sections, each with a page of its own: the app shows them in the explore screen. */
export const siteSections = [
  'articles',
  'brands',
  'collections',
  'dishes',
  'hashtags',
  'products',
  'restaurants',
  'reviews',
  'users',
  'posts',
] as const;

/** Some pages have a second address on the site. Maps its beginning to the one that the link table uses. */
export const pathSynonyms = { '/listings': '/reviews', '/posts': '/reviews', '/impact': '/challenge' } as const;

/** The links for an address that is tapped in this tab. */
export const linkTableOf = (tab: TabName): LinkTable => ({
  screens: { Main: { screens: { [tab]: tabTable(tab, { ...sharedLinks, ...tabLinks[tab] }) } } },
});

/** The address of each screen that has one on the web site. */
export const screenLinks: ScreenLinks = Object.assign({}, sharedLinks, ...Object.values(tabLinks));
