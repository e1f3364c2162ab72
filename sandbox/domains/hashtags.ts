/*
 * Suggests hashtags with their counts, finds the reviews under a tag, and keeps the list of tags
 * that a member follows. Tags from requests are brought into one plain form before they are
 * compared or stored, so "Vegan " and "vegan" are the same tag. Two API versions share one search
 * for suggestions and differ in the shape of their rows.
 */
import { changedList } from '../frame/changedList';
import { chosenFields, listOf, pageOf } from '../frame/parameters';
import { found } from '../frame/Refusal';
import { memberOf, type SandboxApp, viewerOf } from '../frame/viewer';
import { countTags, hashtagRecord, tagsOf } from '../records/hashtags';
import { reviewRecord } from '../records/reviews';
import type { World } from '../world/World';
import { isVisibleTo, sorted } from './reviews';

const plain = (tag: string) => tag.trim().toLowerCase();

export function register(app: SandboxApp, world: World): void {
  const { hashtags, people, reviews } = world;

  /** The tags that begin with a text, the most used first. */
  function suggestions(text = '', types?: string[]) {
    // The counter is made once per request and handed to each record, so the counting is not set
    // up anew for every tag. An empty text matches all tags, because every string starts with ''.
    const countOf = countTags(world, types);
    return hashtags
      .filter(({ name }) => name.startsWith(plain(text)))
      .map(({ name }) => hashtagRecord(world, name, countOf))
      .sort((a, b) => b.count - a.count);
  }

  app.get('/api/v2/hashtags', (c) =>
    c.json({ data: pageOf(c, suggestions(c.req.query('name'))).map((row) => chosenFields(c, row)) }),
  );

  app.get('/api/v1/hashtags', (c) => {
    const rows = suggestions(c.req.query('text'), listOf(c, 'reviewTypes'));
    return c.json(pageOf(c, rows).map(({ id, name, count }) => ({ _id: id, tag: name, count })));
  });

  app.get('/api/v2/hashtags/:tag', (c) => {
    // A visitor who is not signed in gets false and no refusal.
    const isFollowing = viewerOf(c)?.followedHashtags.includes(plain(c.req.param('tag'))) ?? false;
    return c.json({ isFollowing });
  });

  app.get('/api/v1/reviews/hashtag/:tag', (c) => {
    const viewer = viewerOf(c);
    const tag = plain(c.req.param('tag'));
    // Hidden reviews are dropped before paging, so they leave no gaps in a page.
    const tagged = reviews.filter((review) => isVisibleTo(viewer)(review) && tagsOf(review).includes(tag));
    return c.json(pageOf(c, sorted(c, tagged)).map((review) => reviewRecord(world, review, viewer)));
  });

  app.get('/api/v2/users/:id/followed-hashtags', (c) => {
    const { followedHashtags } = found(people.get(c.req.param('id')), 'member');
    const countOf = countTags(world);
    // The page is cut first, so records are made only for the tags on it.
    return c.json(pageOf(c, followedHashtags).map((name) => hashtagRecord(world, name, countOf)));
  });

  app.post('/api/v1/users/hashtags/follow/:names', (c) => {
    const viewer = memberOf(c);
    const names = c.req.param('names').split(',').map(plain);
    // The set drops repeated tags and keeps the earlier position. Following "Soup,tofu" with
    // [vegan, soup] gives [vegan, soup, tofu].
    viewer.followedHashtags = [...new Set([...viewer.followedHashtags, ...names])];
    return c.json({ success: true });
  });

  app.put('/api/v1/users/update/followHashtag', async (c) => {
    const viewer = memberOf(c);
    const { hashtag, type } = await c.req.json();
    // Anything but a string goes on unchanged, since trimming it would throw here.
    viewer.followedHashtags = changedList(
      viewer.followedHashtags,
      typeof hashtag === 'string' ? plain(hashtag) : hashtag,
      type,
    );
    return c.json({ success: true });
  });
}
