import { Chance } from '../../media/chance';
import { idOf, idsOf } from '../../world/ids';
import type { Comment, Picture, Review } from '../../world/rows/posts';
import type { World } from '../../world/World';
import { annotate } from '../annotate';
import { Deck } from './Deck';
import { type Draft, draftsOf, isPrivate } from './drafts';
import { spokespeople } from './neighbours';
import { type Host, talkOf } from './talkOf';
import { Writer } from './Writer';

const postCount = 1300;
const hour = 3_600_000;
/** The age of the newest generated post. The hand-written ones are newer. */
const newestAge = 960 * hour;
/** The time between two posts. */
const pause = 10 * hour;

/** How many posts are from the first year, when every reward was the same and whole restaurants were reviewed. */
const foundingPosts = 16;
const firstYear = Date.UTC(2022, 8, 1);

/** A member who has reviewed every lunch since the beginning, before most others came. */
const devoted = { username: 'kavitha-r', lunches: 420, pause: 30 * hour };

const kinds = [
  ...Array<'dish'>(9).fill('dish'),
  ...Array<'product'>(5).fill('product'),
  ...Array<'general'>(4).fill('general'),
  ...Array<'sales'>(2).fill('sales'),
  'repost' as const,
];

export interface Community {
  reviews: Review[];
  pictures: Picture[];
  comments: Comment[];
  translations: [text: string, english: string][];
}

/** Who answers in the name of a restaurant or brand, by its id. */
function hostsOf({ people, restaurants }: World): Map<string, Host> {
  const hosts = new Map<string, Host>();
  for (const [username, name] of Object.entries(spokespeople)) {
    const brand = idOf(`brand/${name}`);
    hosts.set(brand, { user: idOf(`person/${username}`), brand });
  }
  const owners = people.filter(({ businesses }) => businesses.length > 0);
  for (const { _id: restaurant, business } of restaurants) {
    const owner = business && owners.find(({ businesses }) => businesses.includes(business));
    if (owner) hosts.set(restaurant, { user: owner._id, restaurant });
  }
  return hosts;
}

/** Some posts were taken down with their photos, some wait for their reward, some never get one. */
function moderate(written: Review[]): void {
  const remove = (review: Review, moderationReasons?: string[]) =>
    Object.assign(review, { status: 'deleted', images: [], moderationReasons });
  written.forEach((review, index) => {
    if (index % 75 === 40) remove(review, index % 2 ? ['communityGuidelines'] : undefined);
    else if (index % 17 === 5 && (review.dish || review.product)) {
      Object.assign(review, { status: index % 2 ? 'ineligible' : 'pending', isCredited: false });
    }
  });
  const shown = new Set(written.map(({ review }) => review));
  written.filter(({ _id }) => shown.has(_id)).forEach((review, index) => index % 15 === 7 && remove(review));
}

/** Gives each repost an earlier post to show. Some of those are deleted later. `written` begins with the newest post. */
function linkReposts(written: Review[], chance: Chance): void {
  written.forEach((review, index) => {
    if (review.review === undefined) return;
    let shown: Review | undefined;
    for (let at = index + 1 + chance.below(60); !shown && at < written.length; at += 1) {
      const earlier = written[at];
      if (earlier && earlier.review === undefined && earlier.user !== review.user) shown = earlier;
    }
    review.review = shown?._id;
  });
}

/**
 * Generates the posts of the two years before the hand-written ones, from the existing dishes, products and members.
 * They are the same in every sandbox.
 */
export function makeCommunity(world: World): Community {
  const chance = new Chance('community');
  const writer = new Writer(chance);
  const drafts = draftsOf(world, chance, writer);
  const kind = new Deck(kinds, chance);
  const nextId = idsOf('posts of the community');
  const nextPictureId = idsOf('pictures of the community');
  const hosts = hostsOf(world);
  const people = world.people.filter(({ isGone }) => !isGone);
  const former = world.people.find(({ isGone }) => isGone === true);
  const members = people.map(({ _id }) => _id);
  const membersTwice = [...members, ...members];
  const now = world.clock.now();
  const written: Review[] = [];
  const pictures: Picture[] = [];
  const comments: Comment[] = [];
  const translations: Community['translations'] = [];
  const addTalk = talkOf(comments, chance, writer, people.filter(isPrivate).map(({ _id }) => _id));

  const kindOf = (index: number) => {
    if (index >= postCount - foundingPosts && index % 2) return 'restaurant';
    return index % 260 === 120 ? 'story' : kind.deal();
  };

  function publish({ pictures: photos, english, ...draft }: Draft, createdAt: string): Review {
    if (english) translations.push([draft.text, english]);
    const _id = nextId();
    const images = photos.map((photo) => {
      const picture = { ...photo, _id: nextPictureId(), platform: 'ios', user: draft.user, review: _id };
      pictures.push(picture);
      return picture._id;
    });
    // Most posts have few likes, some have very many. They come from the members after the author, who never likes their
    // own post.
    const first = members.indexOf(draft.user) + 1;
    const likes = membersTwice.slice(first, first + chance.below(members.length, 3));
    const review: Review = {
      _id, status: 'approved', sustainabilityLabels: [], ...draft, ...annotate(world, draft.text), likes, images, createdAt,
    };
    written.push(review);
    return review;
  }

  for (let index = 0; index < postCount; index += 1) {
    const left = postCount - index;
    const time = left <= foundingPosts ? firstYear + left * 60 * hour : now - newestAge - (index + chance.next()) * pause;
    const createdAt = new Date(time).toISOString();
    const draft = drafts[kindOf(index)](createdAt);
    // A few posts are by a member who has left since.
    if (former && index % 300 === 100) draft.user = former._id;
    const review = publish(draft, createdAt);

    const voices = index % 240 === 7 ? 40 : chance.next() < 0.4 ? 1 + chance.below(3, 2) : 0;
    if (voices > 0) addTalk(review, voices, hosts.get(review.brand ?? review.restaurant ?? ''));
  }
  linkReposts(written, chance);
  moderate(written);

  const author = people.find(({ username }) => username === devoted.username);
  for (let lunch = 1; lunch <= devoted.lunches; lunch += 1) {
    const createdAt = new Date(firstYear - lunch * devoted.pause).toISOString();
    publish(drafts.dish(createdAt, author), createdAt);
  }
  const isThere = new Set(written.flatMap(({ images }) => images));
  return { reviews: written, pictures: pictures.filter(({ _id }) => isThere.has(_id)), comments, translations };
}

/** Gives a world its own copy, which it may change. */
export function joinCommunity(world: World, { reviews, pictures, comments, translations }: Community): void {
  for (const row of reviews) world.reviews.add({ ...row, images: [...row.images], likes: [...row.likes] });
  for (const row of pictures) world.pictures.add({ ...row });
  for (const row of comments) world.comments.add({ ...row });
  for (const [text, english] of translations) world.translations.set(text, english);
}
