import { generateSlugFromModel, getIDQueryFromSlug, recordIdOf, type RecordKind } from './slugs';

const id = '64b7f0c2a1d3e4f5a6b7c8d9';
const dish = { restaurantNames: ['Green Bar & Café'], normalizedName: 'tofu bowl', slugId: 12345678, _id: id };

test.each([
  [generateSlugFromModel(dish, 'dish'), 'Green-Bar-and-Caf-tofu-bowl-12345678'],
  [generateSlugFromModel(dish, 'dish', { allowUnicode: true }), 'Green-Bar-and-Caf%C3%A9-tofu-bowl-12345678'],
  [generateSlugFromModel({ normalizedName: "Joe's  ramen", _id: id }, 'dish'), `Joes-ramen-${id}`],
  [
    generateSlugFromModel(
      { hexLocation: { city: '', admin2: 'Singapore' }, normalizedName: 'fork', _id: id },
      'restaurant',
    ),
    `singapore-fork-${id}`,
  ],
  [
    generateSlugFromModel({ brand: { normalizedName: 'oatly' }, normalizedName: 'milk', _id: id }, 'product'),
    `oatly-milk-${id}`,
  ],
  [generateSlugFromModel({ normalizedName: 'oatly', _id: id }, 'brand'), `oatly-${id}`],
  [generateSlugFromModel({}, 'brand'), ''],
  [generateSlugFromModel(undefined, 'dish'), ''],
])('the generated slug "%s" should be "%s"', (slug, expected) => {
  expect(slug).toBe(expected);
});

test.each([
  ['tofu-bowl-01234567', { slugId: '01234567' }],
  [`tofu-bowl-${id}`, { _id: id }],
  [id.toUpperCase(), { _id: id.toUpperCase() }],
  ['tofu-bowl-123456789', null],
  [`tofu-${id.slice(1)}`, null],
  ['', null],
])('the id in the slug "%s" is %j', (slug, query) => {
  expect(getIDQueryFromSlug(slug)).toEqual(query);
});

test.each<[RecordKind, Parameters<typeof recordIdOf>[1], string | undefined]>([
  ['dish', { _id: id, slugId: '12345678' }, id],
  ['dish', { slugId: 481516 }, '00481516'],
  ['dish', { slugId: '481516' }, undefined],
  ['collection', { _id: '00481516' }, '00481516'],
  ['brand', { id: '7' }, '7'],
  ['brand', { _id: 'follow' }, undefined],
  ['restaurant', { _id: '../users' }, undefined],
  ['product', { _id: '' }, undefined],
  ['review', { _id: '12345678' }, undefined],
  ['review', { _id: id.toUpperCase() }, id.toUpperCase()],
  ['article', { slug: 'ten-soups' }, 'ten-soups'],
  ['article', { slug: '..' }, undefined],
  ['restaurant', null, undefined],
  ['restaurant', undefined, undefined],
])('the %s page, when opened with %j, requests the id %s', (kind, record, expected) => {
  expect(recordIdOf(kind, record)).toBe(expected);
});
