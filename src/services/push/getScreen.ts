import { isRecordId, type RecordKind } from '@/app/utils/slugs';
import type { AnyDestination as Target } from '@/navigation/NavigationService';
import { getEntry } from '@/state/getEntry';

import { screens } from '@/tracking/vocabulary';

/** What a message carries; anybody who can send one can put anything into it. */
export type PushPayload = Readonly<Record<string, unknown>>;

const previousScreen = screens.feed;
/** The activity list, which shows what other members have done. */
export const activity: Target = { name: 'Activity' };

export const textIn = (payload: unknown, field: string): string | undefined => {
  const value = Object(payload)[field] as unknown;
  return typeof value === 'string' && value ? value : undefined;
};

/** The page that a field of the message names. Without that field, the activity list opens. */
const pageOf =
  (field: string, page: (id: string) => Target) =>
  (payload: PushPayload): Target => {
    const id = textIn(payload, field);
    return id ? page(id) : activity;
  };

/**
 * The page of a record. Its id goes into requests, so anything that cannot be an id opens the activity list instead.
 */
const recordPage = (kind: RecordKind, page: (_id: string) => Target) =>
  pageOf(`${kind}ID`, (_id) => (isRecordId(kind, _id) ? page(_id) : activity));

const article = recordPage('article', (_id) => ({ name: 'Article', params: { article: { _id }, previousScreen } }));
const review = recordPage('review', (_id) => ({ name: 'Review', params: { review: { _id }, previousScreen } }));
const profile = pageOf('username', (username) => ({ name: 'Profile', params: { username, previousScreen } }));

const likedCollection = ({ collectionID, collection }: PushPayload): Target =>
  recordPage('collection', (_id) => ({
    name: 'Collection',
    params: { collection: { _id }, isViewer: true, previousScreen },
  }))({ collectionID: collectionID ?? Object(collection)._id });

type Routes = Record<string, (payload: PushPayload) => Target>;

/** The pages for messages about what somebody has done, by `actionType`. */
const actionRoutes: Routes = {
  commentArticleSuccess: article,
  commentArticleTag: article,
  likeArticleSuccess: article,
  replyArticleSuccess: article,
  commentReviewSuccess: review,
  commentReviewTag: review,
  likeReviewSuccess: review,
  newReviewTag: review,
  replyReviewSuccess: review,
  repostReviewSuccess: review,
  paymentSuccess: review,
  followSuccess: profile,
  likeCollectionSuccess: likedCollection,
  followCollectionSuccess: likedCollection,
};

/** The pages for all other messages, by `type`. */
const routes: Routes = {
  activity: () => activity,
  article,
  brand: recordPage('brand', (_id) => ({ name: 'Brand', params: { brand: { _id }, previousScreen } })),
  challenge: () => ({ name: 'ImpactTab', params: { screen: 'Challenge' } }),
  diaryEntry: () => ({ name: 'ImpactTab', params: { screen: 'Challenge', params: { openTodaysDiaryEntry: true } } }),
  collection: recordPage('collection', (_id) => ({
    name: 'Collection',
    params: { collection: { _id }, previousScreen },
  })),
  dish: recordPage('dish', (_id) => ({ name: 'Dish', params: { dish: { _id }, previousScreen } })),
  explore: () => ({ name: 'ExploreTab' }),
  near: () => ({ name: 'ExploreTab' }),
  feed: () => ({ name: 'FeedTab' }),
  hashtag: pageOf('tag', (tag) => ({ name: 'Tags', params: { tag, previousScreen } })),
  post: () => ({ name: 'CreatePost' }),
  product: recordPage('product', (_id) => ({ name: 'Product', params: { product: { _id }, previousScreen } })),
  profile,
  user: profile,
  restaurant: recordPage('restaurant', (_id) => ({
    name: 'Restaurant',
    params: { restaurant: { _id }, previousScreen },
  })),
  review,
  sales: review,
  userCollections: pageOf('username', (username) => ({ name: 'Collections', params: { username, previousScreen } })),
  marketplace: (payload) => ({
    name: 'Marketplace',
    params: { category: textIn(payload, 'category') ?? 'all', previousScreen },
  }),
};

/** The page for a message about what somebody has done. */
const targetOfAction = (payload: PushPayload): Target =>
  getEntry(actionRoutes, textIn(payload, 'actionType') ?? '')?.(payload) ?? activity;

/** Where a message leads. */
export const getScreen = (payload: PushPayload): Target =>
  getEntry(routes, textIn(payload, 'type') ?? '')?.(payload) ?? targetOfAction(payload);
