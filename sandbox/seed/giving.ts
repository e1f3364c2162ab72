/*
 * Fills the world with causes, the gifts that members made to them and the members' diaries.
 * addGiving adds the partners first, because each gift finds its partner by name, and it looks up
 * people and reviews that have to be in the world before it runs. Gifts and diary entries are
 * dated back from the world's clock, so they keep their age whenever the sandbox starts.
 */
import { COMMUNITY_EQUITY_PARTNER_ID } from '@/platform/sandboxDefaults';

import { pictureAddress } from '../media/drawPicture';
import { idOf } from '../world/ids';
import type { World } from '../world/World';

/**
 * The name is the key by which the gifts find a partner and the text that its id is made from, so
 * renaming one means changing the gifts too. Coordinates are decimal degrees, latitude first;
 * south and west are negative, as for Mata Viva at -14.7889, -39.0494.
 */
const partners: [name: string, region: string, country: string, location: string, latitude: number, longitude: number, text: string, isPaused?: true][] = [
  ['Community Equity', 'International', 'Singapore', 'Everywhere', 1.2897, 103.8501, 'A share of the company for the people whose reviews built it.'],
  ['Reef Watch', 'Asia Pacific', 'Singapore', 'Southern Islands', 1.2166, 103.8355, 'Grows corals on frames and plants them out when they are old enough for school.'],
  ['Mangrove Mothers', 'Asia Pacific', 'Indonesia', 'Demak, Java', -6.8946, 110.6396, 'Women of the coast who plant the forest that keeps the sea out of their kitchens.'],
  ['Hilltop Hens', 'Europe', 'Germany', 'Brandenburg', 52.4125, 12.5316, 'Two hundred hens, retired from their jobs, on a sunny hill.'],
  ['Second Helping', 'Europe', 'United Kingdom', 'London', 51.5072, -0.1276, 'Collects what markets cannot sell and cooks three hundred dinners from it, every night.'],
  ['Milpa Futura', 'North America', 'Mexico', 'Oaxaca', 17.0732, -96.7266, 'A seed library for forty kinds of maize that only grandmothers still knew.'],
  ['Prairie School Gardens', 'North America', 'United States', 'Austin, Texas', 30.2672, -97.7431, 'A vegetable bed for every school yard, and somebody who shows how.'],
  ['Mata Viva', 'South America', 'Brazil', 'Bahia', -14.7889, -39.0494, 'Buys back the Atlantic forest, one hillside at a time.'],
  ['Savanna Wells', 'Africa', 'Kenya', 'Kitui', -1.3751, 38.0106, 'Repairs village wells and trains the mechanics who keep them running.'],
  ['Olive Branch Kitchens', 'Middle East', 'Jordan', 'Amman', 31.9539, 35.9106, 'Community kitchens run by refugees, with the best lentil soup in town.'],
  ['Paws on the Bosphorus', 'Middle East', 'Türkiye', 'Istanbul', 41.0082, 28.9784, 'Takes care of street cats and dogs.', true],
  ['Seeds Without Borders', 'International', 'Netherlands', 'Wherever the post goes', 52.3676, 4.9041, 'Sends a spoonful of seeds to everybody who sends one back.'],
  ['The Slow Orchard', '', 'New Zealand', 'Nelson', -41.2706, 173.284, 'Plants apple trees, and is still waiting for the first apple.'],
];

/** Lets the app show a partner without a logo. */
const withoutLogo = 'Seeds Without Borders';

/**
 * Member, partner and days make up the id. So robin can give to Reef Watch 1 day and 40 days ago,
 * but a second gift to it on the same day would get the same id.
 */
const gifts: [by: string, partner: string, amount: number, daysAgo: number][] = [
  ['robin', 'Reef Watch', 6, 1], ['robin', 'Second Helping', 2.5, 1], ['robin', 'Reef Watch', 10, 40], ['robin', 'Hilltop Hens', 4, 75], ['robin', 'Community Equity', 5, 21],
  ['mayalim', 'Reef Watch', 25, 12], ['mayalim', 'Mangrove Mothers', 18, 30], ['jonas_b', 'Hilltop Hens', 12, 20], ['tomgreens', 'Second Helping', 15, 9],
  ['danacohen', 'Prairie School Gardens', 8, 15], ['biasouza', 'Mata Viva', 11, 22], ['priya', 'Savanna Wells', 7, 33], ['lucia', 'Olive Branch Kitchens', 5.5, 50],
];

const day = 86_400_000;
/**
 * At most one entry per member and day, because the id holds nothing but these two.
 */
const diaries: [by: string, daysAgo: number, text: string][] = [
  ['robin', 1, 'Took my own box to the hawker centre. Uncle gave me an extra tofu puff for it.'],
  ['robin', 3, 'Repaired the lamp instead of buying one. It now leans, like me on Mondays.'],
  ['robin', 8, 'Beach clean-up. Eleven bags, one shoe, no second shoe.'],
  ['robin', 26, 'Cooked for the whole floor from what was left in six fridges. We call it Thursday soup.'],
  ['robin', 33, 'Walked to work. It rained. Walked home as well, out of spite.'],
  ['robin', 58, 'Swapped jackets with a friend. Both of us think that we won.'],
  ['robin', 61, 'No meat all week, and nobody at the barbecue noticed.'],
  ['robin', 95, 'Taught my mother to make tempeh. She has already improved it.'],
  ['robin', 130, 'Planted pandan on the balcony.'],
  ['robin', 131, 'Watered the pandan. Talked to it a little.'],
  ['robin', 204, 'Gave away eleven books and came home with four.'],
  ['robin', 300, 'First lunch without plastic. I ate it standing, but still.'],
  ['robin', 410, 'Starting a diary. Let us see how long that lasts.'],
  ['mayalim', 2, 'Found a home for forty bruised mangoes.'],
  ['mayalim', 40, 'Market day with my own bags, all nine of them.'],
];

export function addGiving(world: World): void {
  const daysAgo = (days: number) => new Date(world.clock.now() - days * day);
  for (const [name, region, country, location, latitude, longitude, description, isPaused] of partners) {
    // An empty region is stored as undefined, and a row without the last value counts as active.
    // Community Equity takes its id from the platform defaults instead of its name, so that code
    // outside the seed can refer to the same partner.
    world.partners.add({
      _id: name === 'Community Equity' ? COMMUNITY_EQUITY_PARTNER_ID : idOf(`partner/${name}`), name, logo: name === withoutLogo ? undefined : pictureAddress('logo', name), region: region || undefined, country, location, description,
      status: isPaused ? 'paused' : 'active', coordinates: { latitude, longitude },
    });
  }
  const reefWatch = world.partners.named('Reef Watch');
  // Takes the first review on sale under npo. Posts without sales or categories count as no match;
  // with no match at all the field is undefined, which is why the listings have to be there
  // already.
  reefWatch.donationListing = world.reviews.find(({ sales }) => sales?.categories?.includes('npo') ?? false)?._id;
  // The member reefwatch and the partner Reef Watch are separate rows with separate ids; this ties
  // them together.
  world.people.named('reefwatch').partner = reefWatch._id;
  world.people.named('robin').preferredPartner = reefWatch._id;

  for (const [by, partner, amount, days] of gifts) {
    const time = daysAgo(days).toISOString();
    // Gifts younger than seven days are pending: robin's two of 1 day ago are, while the one that
    // tomgreens made 9 days ago is donated.
    world.redemptions.add({
      _id: idOf(`redemption/${by}/${partner}/${days}`), user: world.people.named(by)._id, partner: world.partners.named(partner)._id, amount,
      status: days < 7 ? 'pending' : 'donated', createdAt: time, updatedAt: time,
    });
  }
  for (const [by, days, text] of diaries) {
    const date = daysAgo(days);
    // getMonth counts from 0, so January is stored as 1. The date is read in the local time zone
    // of the process, unlike the times of the gifts, which toISOString writes in UTC.
    world.diaryEntries.add({ _id: idOf(`diary/${by}/${days}`), user: world.people.named(by)._id, year: date.getFullYear(), month: date.getMonth() + 1, day: date.getDate(), text });
  }
}
