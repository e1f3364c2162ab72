/*
 * Holds the general posts of the feed, the ones that are about no single dish, product or sale, as
 * plain data. The seeding of reviews sorts a copy by age, takes pictures, video, repost and link
 * out of each entry and treats what is left like any other review seed, with its likes, comments
 * and translation. The order in this array therefore does not decide the order in the world;
 * hoursAgo does.
 */
import type { Motif } from '../media/drawPicture';
import type { ReviewSeed } from './reviewSeed';

/**
 * Author, age and text are required and the rest may be missing; the post about day 90 has neither
 * picture nor link. Author and age together form the name from which the post's id is made, so one
 * member cannot have two posts with the same hoursAgo. A post may combine a video with pictures,
 * as the one from the ramen kitchen does.
 */
interface PostSeed extends ReviewSeed {
  /**
   * Motif and name together make the address, and the order here is the order in the post. The
   * name also goes into the picture's id next to the id of the post, so it must not come twice
   * within one post, while two different posts may use the same one.
   */
  pictures?: [motif: Motif, name: string][];
  /** Comes before the pictures. */
  video?: string;
  /** The member whose first review in `dishReviews` this post shows. */
  reposts?: string;
  /** A page of the sandbox's own web site. */
  link?: { path: string; title: string; picture: [motif: Motif, name: string] };
}

/**
 * Ages count back from the sandbox's clock, so the posts stay equally old whenever it starts.
 * Authors and commenters must be usernames of members in the world. A text that is not English
 * needs its languages, because the default is English, and its comments take over the languages of
 * the post. The translation is stored under the exact text. Comments are listed in the order in
 * which they were written and get their times from that: with two comments on a post that is 3
 * hours old, they are 2 hours and 1 hour old. A repost names a member who must have a dish review.
 */
export const posts: PostSeed[] = [
  { by: 'zorvela', hoursAgo: 3, text: 'This week your reviews planted 1,204 corals with @reefwatch. That is a small reef with a big thank-you on it. Which dish shall we feed the next one with? #oceanlove', pictures: [['sea', 'corals']], likes: 13, comments: [['robin', 'Tempeh rendang. The reef deserves it.'], ['reefwatch', 'The turtles say hello 🐢']] },
  { by: 'mayalim', hoursAgo: 6, text: 'Sunday market haul! Wing beans, torch ginger and a jackfruit that needed its own seat on the bus. Tell me what to cook first. #weeknightdinner', pictures: [['market', 'sunday-haul'], ['bowl', 'wing-bean-salad']], likes: 8, comments: [['weichen', 'Wing beans, toasted coconut, lime. Done in ten minutes.'], ['robin', 'I would like to see the bus ticket of the jackfruit.']] },
  { by: 'robin', hoursAgo: 11, text: 'My balcony has produced its first tomato. One. We had a small ceremony, speeches were held, and it was delicious. #balconygarden #growyourown', pictures: [['garden', 'first-tomato']], likes: 12, comments: [['tomgreens', 'One is how it starts. In three years you will be begging the neighbours to take courgettes.']] },
  { by: 'tomgreens', hoursAgo: 20, text: 'Allotment news: the slugs have eaten the lettuce, the pigeons have eaten the peas, and I have eaten a whole tray of flapjacks. Nature is balance. #growyourown', pictures: [['garden', 'allotment-14b']], likes: 9 },
  { by: 'jonas_b', hoursAgo: 26, text: 'If you only ever read one review, read this one. I am booking a flight for a schnitzel.', reposts: 'robin', likes: 5 },
  { by: 'weichen', hoursAgo: 34, text: 'Six seconds from our kitchen. Sound on, chopsticks up. #ramen', video: 'noodle-soup', pictures: [['noodles', 'behind-the-counter']], likes: 10, comments: [['kenji', 'I have watched this eleven times.'], ['mayalim', 'It should be a screensaver.']] },
  { by: 'kenji', hoursAgo: 44, languages: ['ja'], text: '朝の錦市場。湯葉屋さんの湯気、漬物の色、豆腐の白。今日は何も決めずに歩きます。', english: 'Nishiki market in the morning. Steam from the yuba shop, the colours of the pickles, the white of the tofu. Today I walk without a plan.', pictures: [['market', 'nishiki']], likes: 7 },
  { by: 'amelie', hoursAgo: 50, text: 'Our guide to dairy-free cheese boards is out, and yes, there is a section about wine. There is always a section about wine. #cheeseplease', link: { path: 'articles/a-cheese-board-without-a-cow', title: 'A cheese board without a cow', picture: ['wheel', 'cashew-brie'] }, likes: 6 },
  { by: 'danacohen', hoursAgo: 66, text: 'Meal prep for five school days: lentil bolognese, peanut noodles, rainbow wraps, leftovers, and on Friday whatever they find. #mealprep #onepan #vegan', pictures: [['noodles', 'peanut-noodles'], ['salad', 'rainbow-wraps'], ['curry', 'lentil-bolognese']], likes: 8, comments: [['priya', 'Friday is the most honest menu I have ever read.']] },
  { by: 'priya', hoursAgo: 90, text: 'Three kilos of green mangoes, mustard oil, and my mother on the phone telling me that it is still not enough salt. Pickle season has begun!', pictures: [['jar', 'mango-pickle']], likes: 9, comments: [['robin', 'Your mother is right. Mothers are always right about salt.']] },
  { by: 'reefwatch', hoursAgo: 100, text: 'Beach clean-up at East Coast Park this Saturday at eight. We bring gloves and bags, you bring a hat and a friend. Kopi with oat milk afterwards. #oceanlove #reviewwithaview', pictures: [['sea', 'east-coast']], likes: 10, comments: [['mayalim', 'Three of us are coming!'], ['robin', 'In. For the turtles, but also for the kopi.']] },
  { by: 'biasouza', hoursAgo: 120, languages: ['pt'], text: 'Fiz pão de queijo sem queijo e a vizinha bateu na porta por causa do cheiro. Receita nos comentários, porque sou uma pessoa boa. #veganbaking', english: 'I made cheese bread without cheese and my neighbour knocked because of the smell. Recipe in the comments, because I am a good person. #veganbaking', pictures: [['cake', 'pao-de-queijo']], likes: 6, comments: [['biasouza', 'Polvilho azedo, purê de mandioquinha, azeite, sal e levedura nutricional. Forno bem quente!']] },
  { by: 'marcusbell', hoursAgo: 140, text: 'Day 90 of my plant-curious year. Things I miss: brisket. Things I do not miss: the nap after the brisket. Things I found: oyster mushrooms. #veganuary #vegan', likes: 11, comments: [['danacohen', 'Proud of you, cowboy.']] },
  { by: 'weichen', hoursAgo: 165, text: 'We are looking for somebody who loves mushrooms and does not mind early mornings. Small kitchen, good music, staff lunch that people write home about. Message me!', pictures: [['storefront', 'green-fork']], likes: 5 },
  { by: 'robin', hoursAgo: 200, text: 'Found this one again and had to show it to you all. Somebody please open a dosa place on my street.', reposts: 'priya', likes: 4 },
  { by: 'lucia', hoursAgo: 240, languages: ['it'], text: 'Domenica: farina, acqua, e mia nipote che conta i tortelli ad alta voce. Siamo arrivate a centododici. #sourdough', english: 'Sunday: flour, water, and my niece counting the tortelli out loud. We got to one hundred and twelve. #sourdough', pictures: [['dumplings', 'tortelli']], likes: 7 },
  { by: 'sofiaverde', hoursAgo: 300, text: 'Blue corn is not a filter. This is what tortillas look like when nobody is in a hurry.', pictures: [['tacos', 'blue-corn']], likes: 8 },
];
