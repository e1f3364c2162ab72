import { getIDQueryFromSlug } from '@/app/utils/slugs';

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

interface Named {
  _id?: string;
  id?: string;
  slug?: string;
  slugId?: string | number;
}

const idOf = (record?: Named | null) => record?._id ?? record?.id ?? '';
const slugIdOf = ({ slugId }: Named) => (slugId ? String(slugId).padStart(8, '0') : '');
const plain = (value?: string) => value ?? '';

/** A slug is the readable name of a record and, after the last "-", its id. */
const bySlug = (slug: string) => ({ _id: slug.slice(slug.lastIndexOf('-') + 1) });

const recordLink = (word: string, param: string): ScreenLink => ({
  path: `${word}/:${param}`,
  parse: { [param]: bySlug },
  stringify: { [param]: idOf },
});

/** Pages that a link opens in whichever tab the user is. */
const entityLinks: ScreenLinks = {
  Article: {
    path: 'articles/:article',
    parse: { article: (slug) => ({ slug }) },
    stringify: { article: (article?: Named | null) => article?.slug ?? '' },
  },
  Brand: recordLink('brands', 'brand'),
  Collection: recordLink('collections', 'collection'),
  Dish: {
    path: 'dishes/:dish',
    parse: { dish: getIDQueryFromSlug },
    stringify: { dish: (dish?: Named | null) => idOf(dish) || slugIdOf(dish ?? {}) },
  },
  Tags: { path: 'hashtags/:tag', parse: { tag: (tag) => tag.replaceAll('#', '') } },
  Product: recordLink('products', 'product'),
  Review: {
    path: 'reviews/:review',
    parse: { review: (_id) => ({ _id }) },
    stringify: { review: idOf },
  },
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
    RedemptionHistory: { path: 'redemption-history', stringify: { username: plain } },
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
