/*
 * Completes a member record from an id, a user name and an email address, reading nothing of the
 * world but its clock and leaving it to the caller to store the result.
 */
import type { Person } from './rows/people';
import type { World } from './World';

/** A member as they are right after signing up. */
export function newPerson(
  { clock }: Pick<World, 'clock'>,
  given: Pick<Person, '_id' | 'username' | 'email'> & Partial<Person>,
): Person {
  // `given` is spread last so that its values replace these defaults, even one that is explicitly
  // undefined. The default lists are created anew in each call, because a shared one would let one
  // member's follows show up for another.
  return {
    name: '',
    description: '',
    website: '',
    homeCountryCode: '',
    streamId: given._id,
    influencer: false,
    store: { name: '', headline: '', story: '', images: [], backdrop: '' },
    createdAt: clock.iso(),
    followedUsers: [],
    followedBrands: [],
    followedRestaurants: [],
    followedCollections: [],
    followedHashtags: [],
    likedArticles: [],
    savedArticles: [],
    likedCollections: [],
    blockedUsers: [],
    interests: [],
    businesses: [],
    impactCredits: 0,
    pendingRedeem: false,
    voted: [],
    infoProvided: [],
    pokedBrands: [],
    reviewPoked: [],
    reviewPokedBrands: [],
    receivesEmails: true,
    impactDiaryNotificationEnabled: false,
    stripe: {},
    pushTokens: [],
    ...given,
  };
}
