import { getTagsFromText } from '@/app/utils/text';

import { changedList } from '../frame/changedList';
import { chosenFields, listOf, pageOf } from '../frame/parameters';
import { found } from '../frame/Refusal';
import { memberOf, type SandboxApp } from '../frame/viewer';
import { pictureOf } from '../records/common';
import type { Hashtag } from '../world/rows/catalogue';
import type { World } from '../world/World';

export function register(app: SandboxApp, { hashtags, people, reviews }: World): void {
  /** How many posts of these kinds carry the tag; of any kind when none is named. */
  const countOf = ({ name }: Hashtag, types: string[] = []): number =>
    reviews.filter(
      ({ type, status, text }) =>
        status !== 'deleted' &&
        (types.length === 0 || types.includes(type)) &&
        getTagsFromText(text).includes(name),
    ).length;

  const record = (row: Hashtag) => ({
    id: row._id,
    name: row.name,
    count: countOf(row),
    image: pictureOf(row.image),
  });

  const fitting = (text = '') => hashtags.filter(({ name }) => name.startsWith(text.trim().toLowerCase()));

  app.get('/api/v2/hashtags', (c) =>
    c.json({ data: pageOf(c, fitting(c.req.query('name')).map(record)).map((row) => chosenFields(c, row)) }),
  );

  app.get('/api/v1/hashtags', (c) => {
    const types = listOf(c, 'reviewTypes');
    const rows = fitting(c.req.query('text'))
      .map((row) => ({ _id: row._id, tag: row.name, count: countOf(row, types) }))
      .sort((a, b) => b.count - a.count);
    return c.json(pageOf(c, rows));
  });

  app.get('/api/v2/users/:id/followed-hashtags', (c) => {
    const { followedHashtags } = found(people.get(c.req.param('id')), 'member');
    return c.json(pageOf(c, hashtags.filter(({ name }) => followedHashtags.includes(name)).map(record)));
  });

  app.post('/api/v1/users/hashtags/follow/:names', (c) => {
    const viewer = memberOf(c);
    const names = c.req.param('names').split(',');
    viewer.followedHashtags = [...new Set([...viewer.followedHashtags, ...names])];
    return c.json({ success: true });
  });

  app.put('/api/v1/users/update/followHashtag', async (c) => {
    const viewer = memberOf(c);
    const { hashtag, type } = await c.req.json();
    viewer.followedHashtags = changedList(viewer.followedHashtags, hashtag, type);
    return c.json({ success: true });
  });
}
