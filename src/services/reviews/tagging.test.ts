import { waitFor } from '@testing-library/react-native';

import type { Sandbox } from '@sandbox/sandbox';
import { logIn } from '@test/logIn';
import { startSandbox } from '@test/startSandbox';

import { makeStore } from '@/state/store';

import { checkForTag } from './tagging';

let server: Sandbox;
let store: ReturnType<typeof makeStore>;

beforeEach(() => {
  server = startSandbox();
  store = makeStore();
  logIn(server, store);
});

const type = (text: string, cursor = text.length) =>
  store.dispatch(checkForTag({ type: 'salesPost', text, start: cursor }));

test.each<[text: string, cursor: number | undefined, tag: [string, string, number]]>([
  ['fresh #tofu', undefined, ['#', 'tofu', 1]],
  ['@may says hi', 2, ['@', 'may', 0]],
  ['Kimchi\nfor #fans,\n#cream', undefined, ['#', 'cream', 3]],
  ['fresh #tofu', 3, ['', '', 0]],
  // Right before a tag, the cursor is not in it.
  ['fresh #tofu', 6, ['', '', 0]],
  ['fresh #', undefined, ['', '', 0]],
  ['#vegan!', undefined, ['', '', 0]],
  ['#crème', undefined, ['', '', 0]],
  ['', undefined, ['', '', 0]],
])('checkForTag finds the tag being typed in "%s" with the cursor at %s', (text, cursor, tag) => {
  type('#before');
  type(text, cursor);
  const { tagType, tagText, tagIndex } = store.getState().reviews.salesPost;
  expect([tagType, tagText, tagIndex]).toEqual(tag);
});

test('each draft, and each commented post or article, has its own current tag', () => {
  const types = ['post', 'edit', 'generalPost', 'salesPost', 'review', 'article'] as const;
  types.forEach((target) => store.dispatch(checkForTag({ type: target, itemID: 'id', text: `#${target}`, start: 2 })));
  const { reviews, articles } = store.getState();
  const { post, edit, generalPost, salesPost } = reviews;
  const noted = [post, edit, generalPost, salesPost, reviews.all.id, articles.all.id];
  expect(noted.map((one) => one?.tagText)).toEqual(types);
});

test('hashtags are searched for when the typing pauses, and only the latest search counts', async () => {
  const list = () => store.getState().hashtags.comment;
  const asked = () => server.requests.map(({ query }) => query.text);
  type('#o');
  expect(list()).toMatchObject({ isLoading: true, items: [] });
  type('#oat');
  await waitFor(() => expect(list().fetched).toBe(true));
  expect(asked()).toEqual(['oat']);
  expect(list().items).toMatchObject([{ tag: 'oatmilk' }]);
  expect(server.requests.at(-1)?.url).toMatch(
    /v1\/hashtags\?query=text&text=oat&limit=20&platform=\w+&reviewTypes=dish%2Cgeneral%2Cproduct$/,
  );

  for (const status of [200, 500]) {
    server.beSlow(100);
    type('#v');
    await waitFor(() => expect(asked().at(-1)).toBe('v'));
    server.comeBack();
    if (status === 500) server.refuse({ path: 'v1/hashtags', status, times: 1 });
    type('#tem');
    await new Promise((resolve) => setTimeout(resolve, 150));
    expect(list()).toMatchObject({ isLoading: true, fetched: false, error: false, items: [] });
    await waitFor(() => expect(list().items).toMatchObject([{ tag: 'tempeh' }]));
  }
});
