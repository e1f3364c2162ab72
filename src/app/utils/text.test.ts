import {
  capitalizeString,
  formatClickableText,
  getTagsFromText,
  isEmailValid,
  normalizeSearchString,
  normalizeUsernameAndEmail,
  shortenString,
} from './text';

test.each([
  [capitalizeString(' hello wORLD '), 'Hello WORLD'],
  [capitalizeString('hello world', false), 'Hello world'],
  [capitalizeString('(best) 3rd épicerie'), '(Best) 3rd Épicerie'],
  [capitalizeString(undefined), ''],
  [shortenString('mushroom', 0, 4), 'mush...'],
  [shortenString('mushroom', 2, 8), 'shroom'],
  [formatClickableText('tofu', 'hashtag'), '#tofu'],
  [formatClickableText('jane', 'user'), '@jane'],
  [formatClickableText('Oatly', 'brand'), 'Oatly'],
  [normalizeSearchString(' Joe\u2019s CAFÉ '), "joe's cafe"],
  [normalizeSearchString('がんも'), 'がんも'],
  [normalizeUsernameAndEmail(' Jane Doe@Shop.com '), 'janedoe@shop.com'],
])('formatted text: %j should be %j', (result, expected) => {
  expect(result).toBe(expected);
});

test('getTagsFromText returns each hashtag once, in lower case and in any script', () => {
  expect(getTagsFromText('#Vegan #vegan #plant-based #a_b')).toEqual(['vegan', 'plant-based', 'a']);
  expect(getTagsFromText('今日は#ラーメン 、＃豆腐。#Café')).toEqual(['ラーメン', '豆腐', 'café']);
  expect(getTagsFromText('vegan')).toEqual([]);
});

test('isEmailValid accepts valid email addresses and no others', () => {
  const valid = [' jane.doe+x@mail.shop.com ', '"jane doe"@shop.com', 'jane@[127.0.0.1]'];
  const invalid = ['', 'jane', 'jane@shop', 'jane.@shop.com', 'jane@shop.com, joe@shop.com', 'jane doe@shop.com'];
  expect(valid.filter((address) => !isEmailValid(address))).toEqual([]);
  expect(invalid.filter(isEmailValid)).toEqual([]);
});
