/*
 * Takes the hashtag services through one long test against the sandbox server, checking the URLs
 * they request as well as their results. At the end the server goes offline: the two reads must
 * reject, while following resolves.
 */
import { issueToken } from '@sandbox/frame/tokens';
import { startSandbox } from '@test/startSandbox';

import { setDefaultAuthorization } from '@/api/http';
import { LOGGED_OUT_ACCESS_TOKEN } from '@/platform/sandboxDefaults';

import { createUserFollowHashtags, getFollowedHashtags, getHashtags } from './hashtags';

test('hashtags can be searched, followed several at once, and listed', async () => {
  const server = startSandbox();
  const { _id } = server.world.people.named('lucia');
  setDefaultAuthorization(issueToken(server.world, { iss: 'api', sub: _id }, 60));

  expect(await getHashtags('oat')).toEqual([
    { id: expect.any(String), name: 'oatmilk', type: 'hashtag', data: { count: expect.any(Number) } },
  ]);
  expect(server.requests.at(-1)?.url).toMatch(
    /v2\/hashtags\?name=oat&fields=id%2Cname%2Ccount%2Cimage&image=&limit=20$/,
  );

  // Each tag is encoded by itself, so the slash in "a/b" becomes %2F, while the comma between the
  // tags stays a separator.
  await createUserFollowHashtags({ tags: ['oatmilk', 'a/b'] });
  expect(server.requests.at(-1)?.url).toMatch(/hashtags\/follow\/oatmilk,a%2Fb$/);
  expect((await getFollowedHashtags(_id)).map(({ name }) => name)).toContain('oatmilk');
  expect(server.requests.at(-1)?.query).toEqual({ skip: '0' });

  server.goOffline();
  await expect(getHashtags('oat')).rejects.toThrow();
  await expect(getFollowedHashtags(_id)).rejects.toThrow();
  await expect(createUserFollowHashtags({ tags: ['vegan'] })).resolves.toBeUndefined();
  // Otherwise the member's token would stay the default after this test.
  setDefaultAuthorization(LOGGED_OUT_ACCESS_TOKEN);
});
