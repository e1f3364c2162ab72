import { loadH3 } from '@/platform/loadH3';
import { countriesObj } from '@/state/countries';
import type { MemberRecord, UserRecord, ViewerRecord } from '@/state/records/user';

import { giftsOf, sumOf } from '../world/money';
import type { Person } from '../world/rows/people';
import type { Review } from '../world/rows/posts';
import type { World } from '../world/World';
import { pick } from './common';

/** The everyday name of the country. Places and posts have that of the maps service. */
const homeOf = ({ homeCountryCode }: Person) => countriesObj[homeCountryCode]?.name ?? '';

export const isBlocked = (viewer: Person | undefined, memberId: string): boolean =>
  viewer?.blockedUsers.includes(memberId) ?? false;

/** A member as part of other records, such as comments, lists and articles. */
export const personCard = (person: Person): MemberRecord => pick(person, ['_id', 'username', 'avatar']);

/** A member as part of records that show a follow button. */
export const followablePerson = (person: Person, viewer?: Person): UserRecord => ({
  ...personCard(person),
  isFollowed: viewer?.followedUsers.includes(person._id) ?? false,
});

/** A member in a list of followers. */
export const listedPerson = (person: Person, viewer?: Person): UserRecord => ({
  ...followablePerson(person, viewer),
  name: person.name,
  home: homeOf(person),
});

const laterOf = (one: Review | undefined, other: Review) => (one && one.createdAt > other.createdAt ? one : other);

/** What everybody may know of a member. */
export function userRecord(world: World, person: Person, viewer?: Person): UserRecord {
  const posts = world.reviews.filter(({ user, status }) => user === person._id && status !== 'deleted');
  const gifts = giftsOf(world, person._id, 'donated');
  return {
    ...listedPerson(person, viewer),
    ...pick(person, ['identity', 'partner', 'description', 'website', 'homeCountryCode', 'store']),
    ...pick(person, ['streamId', 'influencer', 'referralCode']),
    ...pick(person, ['followedBrands', 'followedRestaurants', 'followedCollections']),
    reviews: posts.map(({ _id }) => _id),
    latestContentType: posts.reduce<Review | undefined>(laterOf, undefined)?.type,
    reviewsCount: posts.filter(({ type }) => type === 'dish' || type === 'product').length,
    numOfFollowers: world.people.filter(({ followedUsers }) => followedUsers.includes(person._id)).length,
    numOfFollowing: person.followedUsers.length,
    approvedDonations: { count: gifts.length, amount: sumOf(gifts) },
  };
}

/** What only the member themself may know, beside what others know. */
export function viewerRecord(world: World, person: Person): ViewerRecord {
  const { latitude, longitude } = person;
  return {
    ...userRecord(world, person),
    // An empty text makes the app ask for it.
    identity: person.identity ?? '',
    ...pick(person, ['email', 'receivesEmails', 'language', 'appLanguage', 'latitude', 'longitude']),
    ...pick(person, ['appOS', 'appVersion', 'appBuild', 'checkedNotification', 'impactDiaryNotificationEnabled']),
    ...pick(person, ['createdAt', 'stripe', 'blockedUsers', 'interests', 'preferredPartner', 'businesses']),
    ...pick(person, ['voted', 'infoProvided', 'pokedBrands', 'reviewPoked', 'reviewPokedBrands']),
    ...pick(person, ['likedArticles', 'savedArticles', 'likedCollections']),
    location: latitude && longitude ? { hex: loadH3().latLngToCell(latitude, longitude, 7) } : undefined,
  };
}
