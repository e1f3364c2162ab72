import { COPY } from '@/i18n/copy';
import { i18n } from '@/i18n/i18n';
import { settings } from '@/platform/settings';
import { startSandbox } from '@test/startSandbox';

import { createSharingUrl } from './createSharingUrl';
import type { SharePayload } from './sharePayload';
import { articleSharingMeta, brandSharingMeta, collectionSharingMeta, sharingMeta } from './sharingMeta';

const root = 'http://sandbox.test/';
const id = '11ef7051b29ecda8451c130a';
const robin = { _id: id, username: 'green-bean' };
const ramen = { _id: id, name: 'Ramen', normalizedName: 'ramen', slugId: '12345678' };
const donated = 'challenge/just-donated?utm_source=app&utm_medium=donationpage';
const single = 'I just donated to my favorite cause by reviewing';
const several = 'I just donated to my favorite causes by reviewing';

test('the address of the shared home page ends in "/"', () => expect(createSharingUrl()).toBe(root));

test.each<[payload: SharePayload | Promise<SharePayload>, path: string, title: string]>([
  [articleSharingMeta({ slug: 'soup', title: 'Soup' }), 'articles/soup', 'This article might interest you: Soup'],
  [
    brandSharingMeta({ ...ramen, name: 'Oat & Co' }),
    'brands/ramen-12345678',
    'Check out this awesome brand on zorvela: Oat & Co',
  ],
  [
    collectionSharingMeta({ _id: id, name: 'Soups', normalizedName: 'soups', user: robin }),
    `collections/soups-${id}`,
    'Hey, check out this collection of Soups by @green-bean on zorvela!',
  ],
  [
    sharingMeta.dish({ ...ramen, restaurantNames: ['Moon'], restaurants: [{ _id: id, name: 'Moon' }] }),
    'dishes/Moon-ramen-12345678',
    'Want a bite of this: Ramen by Moon?',
  ],
  [sharingMeta.dish(ramen), 'dishes/ramen-12345678', 'Want a bite of this: Ramen by ?'],
  [
    sharingMeta.product({ ...ramen, brand: { _id: id, name: 'Moon' } }),
    'products/ramen-12345678',
    'Take a look at this plant-based product: Ramen by Moon on zorvela',
  ],
  [sharingMeta.product(ramen), 'products/ramen-12345678', 'Take a look at this plant-based product: Ramen on zorvela'],
  [sharingMeta.restaurant(ramen), 'restaurants/ramen-12345678', 'Check out this awesome restaurant on zorvela: Ramen'],
  [sharingMeta.hashtag('soup'), 'hashtags/soup', 'View popular and recent reviews tagged #soup on zorvela!'],
  [
    sharingMeta.hashtag('a/b?c#d'),
    'hashtags/a%2Fb%3Fc%23d',
    'View popular and recent reviews tagged #a/b?c#d on zorvela!',
  ],
  [sharingMeta.store('green-bean'), 'users/green-bean/store', "green-bean's Store"],
  [
    sharingMeta.review({ _id: id, type: 'dish', user: robin, dish: ramen, restaurant: { _id: id, name: 'Moon' } }),
    `reviews/${id}`,
    'Read this review by green-bean of Ramen by Moon on zorvela',
  ],
  [
    sharingMeta.review({ _id: id, type: 'product', user: robin, product: ramen }),
    `reviews/${id}`,
    'Read this review by green-bean of Ramen by  on zorvela',
  ],
  [sharingMeta.review({ _id: id, type: 'restaurant' }), `reviews/${id}`, 'Read this review by  of  by  on zorvela'],
  [
    sharingMeta.review({ _id: id, type: 'general', user: robin }),
    `posts/${id}?utm_source=app&utm_medium=post-sharing`,
    'Check out this post from green-bean!',
  ],
  [
    sharingMeta.review({
      _id: id,
      type: 'sales',
      user: robin,
      sales: { title: 'Pot', price: { amount: '1', currency: 'EUR' } },
    }),
    `listings/${id}`,
    'Check out what I just found on the zorvela marketplace: Pot',
  ],
])('%#: sharing a page fills in its title, and its address as the only text', async (payload, path, title) => {
  expect(await payload).toEqual({
    content: { title, message: root + path },
    options: { dialogTitle: title, subject: title },
  });
});

test.each([
  [0, several],
  [1, single],
  [2, several],
])('the text for sharing a gift to %i partners begins with "%s"', (count, beginning) => {
  const { title, message } = sharingMeta.challenge(count).content;
  expect(title).toBe('Eat, review, and support animal welfare');
  expect(message.startsWith(beginning)).toBe(true);
  expect(message.endsWith(`#zorvelaimpact \n${root}${donated}`)).toBe(true);
});

const asUser = 'Use my code GREEN-BEAN to receive';
const asAmbassador = 'Enter the code GREEN-BEAN to connect';

test.each([
  ['profile', robin, asUser, { ...robin, referralType: 'user' }],
  ['settings', { ...robin, referralCode: 'GREEN-BEAN' }, asAmbassador, { ...robin, referralType: 'ambassador' }],
  [
    'review_reward',
    { ...robin, preferredPartner: null, preferredPartnerSource: 'db', isAmbassador: false, referralCode: 'GREEN-BEAN' },
    asUser,
    { ...robin, preferredPartner: null, preferredPartnerSource: 'db', referralType: 'user' },
  ],
])(
  'from the screen "%s", members invite others with a short link that names the inviter',
  async (screen, member, words, user) => {
    const server = startSandbox();
    const { title, message } = (await sharingMeta.user(member, screen)).content;
    expect(title).toBe('green-bean has invited you to zorvela!');
    expect(message).toContain(words);

    const [, shortLink = ''] = / \n(http:\/\/sandbox\.test\/invite\/\w+)$/.exec(message) ?? [];
    const { headers } = await server.fetch(new Request(shortLink));
    const link = new URL(headers.get('Location') ?? '', root);
    expect(link.pathname).toBe('/site/signup');
    expect(link.searchParams.get('deep_link_value')).toBe(JSON.stringify({ user }));
  },
);

test.each([
  ['does not answer', settings.shortLinksUrl],
  ['does not exist', ''],
])('members invite others with a long link when the service for short links %s', async (_, shortLinksUrl) => {
  jest.replaceProperty(settings, 'shortLinksUrl', shortLinksUrl);
  const server = startSandbox();
  server.refuse({ path: 'short-links', status: 500 });
  const { title, message } = (await sharingMeta.user({}, 'profile')).content;
  expect(title).toBe('You have been invited to zorvela!');
  expect(message).toContain(
    ' \nhttp://sandbox.test/site/signup?deep_link_value=%7B%22user%22%3A%7B%22referralType%22%3A%22user%22%7D%7D',
  );
  expect(server.requests).toHaveLength(shortLinksUrl ? 1 : 0);
});

test('a profile is shared with a text in the language of the app and an English title', async () => {
  await i18n.changeLanguage('fr');
  const { title, message } = (await sharingMeta.user(robin)).content;
  await i18n.changeLanguage('en');
  expect(title).toBe('Be inspired by green-bean on zorvela');
  const words = COPY.fr.sharing.user.replace('{{username}}', 'green-bean');
  expect(message).toBe(`${words} \n${root}users/green-bean?utm_source=app&utm_medium=profilepage`);
});
