import { generateSlugFromModel, getIDQueryFromSlug } from './slugs';

const id = '64b7f0c2a1d3e4f5a6b7c8d9';
const dish = { restaurantNames: ['Green Bar & Café'], normalizedName: 'tofu bowl', slugId: 12345678, _id: id };

test.each([
  [generateSlugFromModel(dish, 'dish'), 'Green-Bar-and-Caf-tofu-bowl-12345678'],
  [generateSlugFromModel(dish, 'dish', { allowUnicode: true }), 'Green-Bar-and-Caf%C3%A9-tofu-bowl-12345678'],
  [generateSlugFromModel({ normalizedName: "Joe's  ramen", _id: id }, 'dish'), `Joes-ramen-${id}`],
  [
    generateSlugFromModel({ hexLocation: { city: '', admin2: 'Singapore' }, normalizedName: 'fork', _id: id }, 'restaurant'),
    `singapore-fork-${id}`,
  ],
  [generateSlugFromModel({ brand: { normalizedName: 'oatly' }, normalizedName: 'milk', _id: id }, 'product'), `oatly-milk-${id}`],
  [generateSlugFromModel({ normalizedName: 'oatly', _id: id }, 'brand'), `oatly-${id}`],
  [generateSlugFromModel({}, 'brand'), ''],
  [generateSlugFromModel(undefined, 'dish'), ''],
])('%s', (slug, expected) => {
  expect(slug).toBe(expected);
});

test.each([
  ['tofu-bowl-01234567', { slugId: 1234567 }],
  [`tofu-bowl-${id}`, { _id: id }],
  [id.toUpperCase(), { _id: id.toUpperCase() }],
  ['tofu-bowl-123456789', null],
  [`tofu-${id.slice(1)}`, null],
  ['', null],
])('%s ends in %j', (slug, query) => {
  expect(getIDQueryFromSlug(slug)).toEqual(query);
});
