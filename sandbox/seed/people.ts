/*
 * Populates the sandbox with members, their accounts and the ties between them. addPeople creates
 * everybody first and sets invitations, blocks and follows afterwards, because these are written
 * as user names and stored as ids. The members in the table here joined a number of days before
 * the clock's present; the neighbours, from a list of their own, joined on fixed dates. Person ids
 * come from personId, which uses the starting name, so the demo member can still be found after a
 * change of user name.
 */
import { ZORVELA_USER_ID } from '@/platform/sandboxDefaults';
import type { Identity } from '@/state/records/user';

import { pictureAddress } from '../media/drawPicture';
import { pictureOf } from '../records/common';
import { idOf } from '../world/ids';
import { newPerson } from '../world/newPerson';
import type { Person } from '../world/rows/people';
import type { World } from '../world/World';
import { neighbours, spokespeople } from './community/neighbours';

/** The member whose credentials the sandbox prints when it starts. All others have the same password. */
export const demoMember = { username: 'robin', email: 'robin@sandbox.test', password: 'plant-based' };

/** The id of a member, by the user name that they have when the sandbox starts. */
export const personId = (username: string) => (username === 'zorvela' ? ZORVELA_USER_ID : idOf(`person/${username}`));

/** The demo member as they are now: their user name may have changed. */
export const demoPerson = ({ people }: World): Person | undefined => people.get(personId(demoMember.username));

/**
 * The order has to match the destructuring in add. The last value can set any field of a person
 * and wins over what add works out.
 */
type Seed = [
  username: string,
  name: string,
  countryCode: string,
  identity: Identity | undefined,
  description?: string,
  more?: Partial<Person>,
];

/**
 * The position sets the joining date, so a row inserted in the middle moves the dates of all after
 * it.
 */
const members: Seed[] = [
  ['robin', 'Robin Tan', 'SG', 'vegetarian', 'Weekday cook, weekend hawker explorer. Forever looking for the crispiest tempeh in town.', { latitude: 1.2847, longitude: 103.8318, impactCredits: 12.5, impactDiaryNotificationEnabled: true }],
  ['mayalim', 'Maya Lim', 'SG', 'vegan / plant-based', 'Vegan since 2014. I test noodle soups so you don’t have to (but you should).', { influencer: true, referralCode: 'MAYALIM', website: 'https://noodlesandmoss.example', impactCredits: 31 }],
  ['weichen', 'Wei Chen', 'SG', 'vegan / plant-based', 'I cook at Green Fork in Tiong Bahru. Ask me about mushrooms.'],
  ['priya', 'Priya Nair', 'IN', 'vegetarian', 'Bengaluru. Third-generation pickle maker, first-generation tofu fan.'],
  ['jonas_b', 'Jonas Berger', 'DE', 'vegan / plant-based', 'Berlin, Kreuzberg. Cycles for cake. Writes about sauerkraut more than is healthy.'],
  ['amelie', 'Amélie Laurent', 'FR', 'vegetarian', 'Parisienne, fromagère repentie. Je cherche le camembert végétal parfait.'],
  ['tomgreens', 'Tom Okafor', 'GB', 'vegan / plant-based', 'Allotment 14B, London. If it grows, I have overcooked it at least once.\n\nMondays: beans. Tuesdays: more beans. Wednesdays I cycle to the market in Ridley Road and come home with things whose names I have to look up. The rest of the week is for cooking them, writing down what went wrong, and asking my neighbour Pippa how she does it.\n\nI answer every question about compost.', { website: 'www.tomgreens.example/allotment/fourteen-b/what-grows-where-and-why' }],
  ['sofiaverde', 'Sofía Herrera', 'MX', 'flexitarian', 'Maíz, frijol y calabaza. Ciudad de México.'],
  ['kenji', 'Kenji Mori', 'JP', 'flexitarian', '京都。だしは昆布と椎茸だけで十分おいしい。'],
  ['danacohen', 'Dana Cohen', 'US', 'pescatarian', 'Brooklyn. Two kids, one pan, no time. Dinners in under 25 minutes.'],
  ['marcusbell', 'Marcus Bell', 'US', 'omnivore', 'Texan barbecue judge on a plant-curious year. Be gentle.'],
  ['lucia', 'Lucia Rossi', 'IT', 'vegetarian', 'Bologna. La pasta si fa in casa, il resto si discute.'],
  ['biasouza', 'Beatriz Souza', 'BR', 'vegan / plant-based', 'São Paulo. Feijoada sem carne é feijoada, sim.'],
  ['reefwatch', 'Reef Watch', 'SG', undefined, 'We plant corals and count turtles around the Southern Islands. A registered charity.', { website: 'https://reefwatch.example' }],
  ['zorvela', 'Zorvela', 'SG', 'vegan / plant-based', 'Hello from the team! Reviews, recipes and the good that your posts do.'],
  ['zorvela-merch', 'Zorvela Merch', 'SG', 'vegan / plant-based', 'Shirts and totes of our own. Every sale gives to a cause.'],
];

/** The drawings of their avatars. Each name gives another face. */
const faces: Record<string, string> = {
  robin: 'weichen-0', mayalim: 'marcusbell-4', weichen: 'jonas-b-1', priya: 'priya-2', jonas_b: 'priya-7', amelie: 'amelie-5', tomgreens: 'sofiaverde-12',
  sofiaverde: 'biasouza-4', kenji: 'tomgreens-2', danacohen: 'danacohen-11', marcusbell: 'tomgreens-0', lucia: 'lucia-6', biasouza: 'marcusbell-9',
};

/**
 * Each row goes one way: robin and priya follow each other only because both rows say so.
 */
const follows: Record<string, string[]> = {
  robin: ['mayalim', 'weichen', 'jonas_b', 'priya', 'tomgreens', 'zorvela'],
  mayalim: ['robin', 'weichen', 'kenji', 'zorvela', 'biasouza'],
  weichen: ['robin', 'mayalim', 'kenji', 'zorvela'],
  priya: ['robin', 'lucia', 'zorvela'],
  jonas_b: ['robin', 'amelie', 'tomgreens', 'zorvela'],
  amelie: ['jonas_b', 'lucia', 'mayalim', 'zorvela'],
  tomgreens: ['jonas_b', 'danacohen', 'robin', 'zorvela'],
  sofiaverde: ['biasouza', 'danacohen'],
  kenji: ['mayalim', 'weichen', 'zorvela'],
  danacohen: ['marcusbell', 'tomgreens', 'sofiaverde', 'zorvela'],
  marcusbell: ['danacohen', 'zorvela'],
  lucia: ['amelie', 'priya', 'zorvela'],
  biasouza: ['sofiaverde', 'mayalim', 'zorvela'],
  reefwatch: ['zorvela', 'robin'],
  zorvela: ['mayalim', 'reefwatch'],
  'zorvela-merch': ['zorvela'],
};

/**
 * From host to guests. A guest has a single invitedBy, so a name in two lists would keep the later
 * host. Guests can be neighbours too, and are then not in the members table.
 */
const invitations: Record<string, string[]> = { robin: ['danacohen'], mayalim: ['weichen', 'kavitha-r', 'nurul'], danacohen: ['marcusbell'] };

const day = 86_400_000;

/** Who can be paid in which countries; false where the payment service still has questions. */
const sellers: Record<string, Record<string, boolean>> = {
  mayalim: { SG: true },
  reefwatch: { SG: true },
  'zorvela-merch': { SG: true },
  amelie: { FR: true, GB: false },
  danacohen: { US: true },
  jonas_b: { DE: true },
  kenji: { JP: true, SG: true },
  tomgreens: { GB: true },
  weichen: { SG: false },
};

/** When the first neighbours joined. */
const firstYear = Date.UTC(2021, 2, 1);

export function addPeople(world: World): void {
  const { accounts, people, pictures, clock } = world;
  // The account comes first, because the person refers to it by id. The member who has left does
  // not pass through here and so gets no account.
  const add = (joined: number, [username, name, homeCountryCode, identity, description = '', more]: Seed) => {
    const createdAt = new Date(joined).toISOString();
    // demoMember spells out the same address for robin, so the two have to change together.
    const email = `${username}@sandbox.test`;
    const account = accounts.add({
      _id: idOf(`account/${username}`), email, password: demoMember.password, providers: {}, failures: 0, createdAt, lastLoginAt: createdAt,
    });
    // Without an entry in faces, as for reefwatch, the avatar is a logo made from the user name. A
    // key in more replaces it even if its value is undefined, which is how a neighbour without a
    // face ends up with no avatar instead of a logo.
    return people.add(
      newPerson(world, {
        _id: personId(username), username, name, email, accountId: account._id, homeCountryCode, identity, description, createdAt,
        avatar: faces[username] ? pictureAddress('portrait', faces[username]) : pictureAddress('logo', username),
        ...more,
      }),
    );
  };
  // At index 0 robin joined 900 days ago, and the last of the sixteen, at index 15, joined 300
  // days ago. There is room up to index 22; index 23 would join 20 days in the future.
  members.forEach((member, index) => add(clock.now() - (900 - index * 40) * day, member));
  neighbours.forEach(([username, name, countryCode, identity, description, face], index) => {
    const isBrand = username in spokespeople;
    // A brand shows its logo even if it has a face. The comparison with undefined lets a face of 0
    // still give a portrait.
    const avatar = isBrand ? pictureAddress('logo', name) : face === undefined ? undefined : pictureAddress('portrait', `${username}-${face}`);
    // Nine days apart, counted from 1 March 2021: index 40 would join 360 days later, on 24
    // February 2022.
    add(firstYear + index * 9 * day, [username, name, countryCode, identity, description, { avatar }]);
  });
  // A member who has left. What they wrote is still there.
  people.add(newPerson(world, { _id: personId('former-member'), username: 'former-member', email: '', isGone: true, createdAt: new Date(firstYear).toISOString() }));
  for (const [username, guests] of Object.entries(invitations)) {
    for (const guest of guests) people.named(guest).invitedBy = people.named(username)._id;
  }
  for (const [username, countries] of Object.entries(sellers)) {
    for (const [countryCode, isOnboarded] of Object.entries(countries)) {
      // Keyed by country, so amelie has two entries, FR with isOnboarded true and GB with false.
      // Each has a seller id of its own, made from user name and country.
      people.named(username).stripe[countryCode] = { sellerId: `acct_${idOf(`seller/${username}/${countryCode}`)}`, isOnboarded };
    }
  }
  people.named('marcusbell').isRefusedAsSeller = true;
  // A member who has blocked the demo member.
  people.named('ole').blockedUsers = [people.named('robin')._id];
  for (const [username, followed] of Object.entries(follows)) {
    // Replaces the whole list instead of adding to it.
    people.named(username).followedUsers = followed.map((name) => people.named(name)._id);
  }
  neighbours.forEach(([username, , homeCountryCode], index) => {
    // Other neighbours in the same country, in list order. The main members are not among them.
    const nextDoor = neighbours.filter(([name, , countryCode]) => countryCode === homeCountryCode && name !== username);
    // Neighbours at odd positions follow reefwatch as well. With four others in the country, index
    // 1 follows zorvela, reefwatch and the first three of them, five in all; with no others it
    // follows just zorvela and reefwatch.
    const followed = ['zorvela', ...(index % 2 ? ['reefwatch'] : []), ...nextDoor.slice(0, 3).map(([name]) => name)];
    people.named(username).followedUsers = followed.map((name) => people.named(name)._id);
  });
  // Adds the pictures as rows of their own before the store uses them. public_id is the part of
  // the path after v1/, or empty if the path has no v1/.
  const images = [pictureAddress('tote', 'market-tote'), pictureAddress('shirt', 'plant-power')].map((path) =>
    pictures.add({ ...pictureOf(path), public_id: path.split('v1/')[1] ?? '', type: 'image/jpeg', platform: 'ios' }),
  );
  people.named('zorvela-merch').store = {
    name: 'The Zorvela corner', headline: 'Made to last, made from scraps', images,
    story: 'Everything here is sewn from offcuts and dyed with onion skins, avocado stones and patience.', backdrop: pictureAddress('market', 'zorvela-corner'),
  };
}
