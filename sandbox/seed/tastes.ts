/*
 * Gives some members the restaurants, brands, hashtags and interests they follow, and their votes
 * for restaurants. Everything is looked up by name, so all of these must be in the world before.
 */
import type { World } from '../world/World';

const tastes: Record<string, { restaurants?: string[]; brands?: string[]; hashtags?: string[]; interests?: string[]; poked?: string[] }> = {
  robin: { restaurants: ['Green Fork', 'Nasi Hijau'], brands: ['Tempeh Brothers', 'Oat & Co'], hashtags: ['tempeh', 'hawkerfinds', 'balconygarden'], interests: ['eating-out', 'home-cooking', 'gardening'], poked: ['Casa Cactus'] },
  mayalim: { restaurants: ['Mushroom & Moon', 'Bean Sprout Hawker'], brands: ['Kampung Pantry'], hashtags: ['ramen', 'laksa'], interests: ['eating-out'], poked: ['Bean Sprout Hawker'] },
  jonas_b: { restaurants: ['Krautliebe'], brands: ['Nutcraft'], hashtags: ['veganbaking'] },
  amelie: { restaurants: ['Le Radis Rose'], brands: ['Nutcraft'], hashtags: ['cheeseplease'] },
  danacohen: { restaurants: ['Sunroot Diner'], brands: ['Moonlight Roasters'], hashtags: ['mealprep'], poked: ['Casa Cactus'] },
};

export function addTastes({ people, restaurants, brands, hashtags, interests }: World): void {
  for (const [username, taste] of Object.entries(tastes)) {
    const person = people.named(username);
    // The follow lists are replaced, and a missing one becomes empty. Restaurants, brands and
    // interests are kept as ids, hashtags as names.
    person.followedRestaurants = (taste.restaurants ?? []).map((name) => restaurants.named(name)._id);
    person.followedBrands = (taste.brands ?? []).map((name) => brands.named(name)._id);
    person.followedHashtags = taste.hashtags ?? [];
    person.interests = (taste.interests ?? []).map((name) => interests.named(name)._id);
    for (const name of taste.poked ?? []) {
      const restaurant = restaurants.named(name);
      // A vote is kept on both sides, so the two pushes belong together.
      restaurant.votes.push(person._id);
      person.voted.push(restaurant._id);
    }
  }
  // This copies the hashtags that exist now; any added later would be missing.
  people.named('zorvela').followedHashtags = [...hashtags].map(({ name }) => name);
}
