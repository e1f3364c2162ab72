import { openGrid } from '@/platform/openGrid';
import type { MemberRecord, UserRecord, ViewerRecord } from '@/state/records/user';

import type { Person } from '../world/rows/people';
import type { World } from '../world/World';
import { countryName, pick } from './common';

/** As others' records carry a member: under a post, a comment, a list. */
export const personCard = (person: Person): MemberRecord =>
  pick(person, ['_id', 'username', 'name', 'avatar', 'identity', 'partner']);

/** As lists of members carry one. */
export const listedPerson = (person: Person, viewer?: Person): UserRecord => ({
  ...personCard(person),
  home: countryName(person.homeCountryCode),
  isFollowed: viewer?.followedUsers.includes(person._id) ?? false,
});

/** What everybody may know of a member. */
export function userRecord(world: World, person: Person, viewer?: Person): UserRecord {
  const posts = world.reviews.filter(({ user, status }) => user === person._id && status !== 'deleted');
  const gifts = world.redemptions.filter(({ user, status }) => user === person._id && status === 'donated');
  return {
    ...personCard(person),
    ...pick(person, ['description', 'website', 'homeCountryCode', 'store', 'createdAt']),
    ...pick(person, ['streamId', 'influencer', 'referralCode']),
    ...pick(person, ['followedBrands', 'followedRestaurants', 'followedCollections']),
    home: countryName(person.homeCountryCode),
    reviews: posts.map(({ _id }) => _id),
    reviewsCount: posts.filter(({ type }) => type === 'dish' || type === 'product').length,
    numOfFollowers: world.people.filter(({ followedUsers }) => followedUsers.includes(person._id)).length,
    numOfFollowing: person.followedUsers.length,
    approvedDonations: { count: gifts.length, amount: gifts.reduce((sum, { amount }) => sum + amount, 0) },
    isFollowed: viewer?.followedUsers.includes(person._id) ?? false,
  };
}

/** What only the member themself may know, beside what others know. */
export function viewerRecord(world: World, person: Person): ViewerRecord {
  const { latitude, longitude } = person;
  return {
    ...userRecord(world, person),
    ...pick(person, [
      'email',
      'receivesEmails',
      'language',
      'appLanguage',
      'currency',
      'latitude',
      'longitude',
    ]),
    ...pick(person, [
      'appOS',
      'appVersion',
      'appBuild',
      'checkedNotification',
      'impactDiaryNotificationEnabled',
    ]),
    ...pick(person, [
      'stripe',
      'blockedUsers',
      'interests',
      'preferredPartner',
      'businesses',
      'pendingRedeem',
    ]),
    ...pick(person, ['voted', 'infoProvided', 'pokedBrands', 'reviewPoked', 'reviewPokedBrands']),
    ...pick(person, ['likedArticles', 'savedArticles', 'likedCollections']),
    location: latitude && longitude ? { hex: openGrid().latLngToCell(latitude, longitude, 7) } : undefined,
  };
}
