import { getIDQueryFromSlug, idInSlug, isRecordId, recordIdOf, type RecordKind } from '@/app/utils/slugs';

import { homeOf } from './places';
import type { ScreenName } from './screenParams';
import type { TabName } from './stackScreens';

/** How a screen's address on the web site reads (`parse`), and how params are written (`stringify`). */
interface ScreenLink {
  path: string;
  /** Older addresses of the same screen. */
  alias?: string[];
  parse?: Record<string, (text: string) => unknown>;
  /** The empty text stands for a param that no address can name. */
  stringify?: Record<string, (value: never) => string>;
}

type ScreenLinks = Partial<Record<ScreenName, ScreenLink>>;

/** Links by navigator; the library's own type wants the params of every route repeated. */
export interface LinkTable {
  screens: Record<string, { initialRouteName?: string; screens: object }>;
}

type Named = Parameters<typeof recordIdOf>[1];

const plain = (value?: string) => value ?? '';

const member = (user?: Named) => {
  const _id = recordIdOf('user', user);
  return _id ? JSON.stringify({ _id }) : '';
};

/** An address that names no record of the kind gives null, and the page says that it found nothing. */
const named = (kind: RecordKind, _id: string) => (isRecordId(kind, _id) ? { _id } : null);

/** A slug is the readable name of a record and, after the last "-", its id. */
const recordLink = (word: string, kind: RecordKind): ScreenLink => ({
  path: `${word}/:${kind}`,
  parse: { [kind]: (slug) => named(kind, idInSlug(slug)) },
  stringify: { [kind]: (record?: Named) => recordIdOf(kind, record) ?? '' },
});

/** Pages that a link opens in whichever tab the user is. */
const entityLinks: ScreenLinks = {
  Article: {
    path: 'articles/:article',
    parse: { article: (slug) => (isRecordId('article', slug) ? { slug } : null) },
    stringify: { article: (article?: Named) => article?.slug ?? '' },
  },
  Brand: recordLink('brands', 'brand'),
  Collection: recordLink('collections', 'collection'),
  Dish: { ...recordLink('dishes', 'dish'), parse: { dish: getIDQueryFromSlug } },
  Tags: { path: 'hashtags/:tag', parse: { tag: (tag) => tag.replaceAll('#', '') } },
  Product: recordLink('products', 'product'),
  Review: { ...recordLink('reviews', 'review'), parse: { review: (_id) => named('review', _id) } },
  Restaurant: recordLink('restaurants', 'restaurant'),
  Profile: { path: 'users/:username' },
  StoreFront: { path: 'users/:username/store' },
  CreatePost: { path: 'create/:type' },
};

const tabLinks: Record<TabName, ScreenLinks> = {
  FeedTab: {
    Feed: { path: 'feed' },
    Activity: { path: 'activity' },
    Step0TypeOrOnboarding: { path: 'create/review' },
    GeneralPostFormModal: { path: 'create/social' },
  },
  MapTab: { Map: { path: 'near' } },
  ExploreTab: {
    Explore: { path: 'explore', stringify: { sectionKey: plain, searchTerm: plain } },
    Collections: { path: 'users/:username/collections' },
  },
  MarketplaceTab: {
    Marketplace: { path: 'marketplace/:category?' },
    CreateListingComingSoon: { path: 'upcoming/listing' },
  },
  ImpactTab: {
    Challenge: { path: 'challenge' },
    RedemptionHistory: { path: 'redemption-history', stringify: { user: member, username: plain } },
    GiveToPartners: { path: 'give-to-partners', alias: ['partners'] },
  },
};

const tabTable = (tab: TabName, screens: ScreenLinks) => ({
  initialRouteName: homeOf(tab),
  screens,
});

/** What an address that reaches the app from outside can open; entity pages open in the explore tab. */
export const linkTable: LinkTable = {
  screens: {
    Main: {
      screens: {
        FeedTab: tabTable('FeedTab', tabLinks.FeedTab),
        ExploreTab: tabTable('ExploreTab', { ...tabLinks.ExploreTab, ...entityLinks }),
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

/** What a link that is tapped inside a tab can open there. */
export const linkTableOf = (tab: TabName): LinkTable => ({
  screens: { Main: { screens: { [tab]: tabTable(tab, { ...entityLinks, ...tabLinks[tab] }) } } },
});

/** The address of each screen that has one on the web site. */
export const screenLinks: ScreenLinks = Object.assign({}, entityLinks, ...Object.values(tabLinks));
