import { pathSegment } from '@/api/query';
import { queryCache } from '@/api/queryCache';
import { untilLogOut } from '@/api/session/session';
import { device } from '@/platform/device';
import type { InterestRecord } from '@/state/records/interest';
import type { ReviewRecord } from '@/state/records/review';
import type { Identity, UserRecord } from '@/state/records/user';
import type { AppDispatch, RootState } from '@/state/types';
import { ERROR_FETCHING_USER, RECEIVED_USER } from '@/state/users/actionTypes';

import { GetExchangeRatesDocument, GetReviewDocument, GetTranslationDocument } from './graphqlDocuments';
import { read } from './read';

interface ReviewsQuery {
  types: string;
  limit: number;
  skip: number;
  lean: boolean;
  user: string;
  ascending: boolean;
}

interface UserQuery {
  /** A user's id or user name. */
  id: string;
  selectedIdentity?: Identity;
  excludeFields?: string;
}

export interface BlockedUser {
  id: string;
  username: string;
  avatar?: string;
}

/** Fields that the server need not send. Kept exactly like this, with the duplicates: the server knows this text. */
const omittedFields =
  'currentAttribution,collections,savedArticles,interests,infoProvided,likedArticles,followedCollections,' +
  'followedRestaurants,reviews,reviewPoked,cardsRedeemed,receivesEmails,likedComments,challengeReviews,' +
  'followedBrands,followedRestaurants,unreadNotificationsCount,migratedImpactToCreditsLedger,pendingRedeem,' +
  'checkedBusinessNotification,votedFriendliness,reviewPokedBrands,reviewPoked,visited,likedArticles,' +
  'infoProvider,reviews,businesses';

/** Members can clear these fields, and answers then lack them. So they must be cleared in the state, too. */
const clearable = { name: undefined, avatar: undefined, description: undefined, website: undefined, home: undefined };

const omitAllBut = (...needed: string[]): string =>
  omittedFields
    .split(',')
    .filter((field) => !needed.includes(field))
    .join(',');

/** For profiles, which also show what their member follows. */
export const omittedInProfiles = omitAllBut('followedCollections', 'followedBrands', 'followedRestaurants');

/** For the form in which members edit their own profile. */
export const omittedInProfileForm = omitAllBut('receivesEmails');

export const api = queryCache.injectEndpoints({
  endpoints: (build) => ({
    queryReviews: build.query<ReviewRecord[], ReviewsQuery>({
      query: (params) => ({ url: 'v1/reviews/query', method: 'get', params: { ...params } }),
    }),
    getBlockedUsers: build.query<{ users: BlockedUser[] }, { id: string; limit: number }>({
      query: ({ id, limit }) => ({
        url: `v2/users/${pathSegment(id)}/blockedUsers`,
        method: 'get',
        params: { limit, page: 1 },
      }),
    }),
    getInterests: build.query<InterestRecord[], { language: string }>({
      query: (params) => ({ url: 'v2/interests', method: 'get', params }),
    }),
    getExchangeRates: build.query<
      { exchangeRate?: { value?: number } },
      { currencyPair: { from: string; to: string } }
    >({
      query: (variables) => ({ url: '/graphql', query: GetExchangeRatesDocument, variables }),
    }),
    getReview: build.query<{ review?: Partial<ReviewRecord> }, { id: string }>({
      query: (variables) => ({ url: '/graphql', query: GetReviewDocument, variables }),
    }),
    getTranslation: build.query<{ translation?: { text: string } }, { input: { text: string; target: string } }>({
      query: (variables) => ({ url: '/graphql', query: GetTranslationDocument, variables }),
    }),
    getUser: build.query<UserRecord, UserQuery>({
      query: ({ id, excludeFields = omittedFields }) => ({
        url: `v1/users/minimal/${pathSegment(id)}`,
        method: 'get',
        params: { platform: device.os, excludeFields },
      }),
      providesTags: (user) => (user ? [{ type: 'User', id: user._id }] : []),
      /** Puts the answer into the users' state, too. */
      async onQueryStarted({ id, selectedIdentity }, { dispatch, getState, queryFulfilled }) {
        const stateNow = () => getState() as unknown as RootState;
        const chosen = selectedIdentity && { identity: selectedIdentity };
        const [, user] = await (dispatch as AppDispatch)(
          read({
            of: 'users',
            // The cache outlives a log-out, but the former member's answers must not reach the next one.
            ask: () => untilLogOut(queryFulfilled.then(({ data }) => data)),
            show(data) {
              const known = stateNow().users.all[data._id];
              dispatch({ type: RECEIVED_USER, data: { ...known, ...clearable, ...data, ...chosen } });
            },
          }),
        );
        if (!user) dispatch({ type: ERROR_FETCHING_USER, username: id });
      },
    }),
    patchUser: build.mutation<UserRecord, { id: string; [field: string]: unknown }>({
      query: ({ id, ...body }) => ({ url: `v2/users/${pathSegment(id)}`, method: 'patch', body }),
      invalidatesTags: (user) => (user ? [{ type: 'User', id: user._id }] : []),
    }),
  }),
});

export const {
  useQueryReviewsQuery,
  useGetBlockedUsersQuery,
  useGetInterestsQuery,
  useGetExchangeRatesQuery,
  useLazyGetExchangeRatesQuery,
  useGetReviewQuery,
  useLazyGetReviewQuery,
  useGetTranslationQuery,
  useLazyGetTranslationQuery,
  useGetUserQuery,
  useLazyGetUserQuery,
  usePatchUserMutation,
} = api;

export const clearApiCache = api.util.resetApiState;
export const selectBlockedUsers = api.endpoints.getBlockedUsers.select;
export const selectTranslation = api.endpoints.getTranslation.select;
