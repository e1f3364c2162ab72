/*
 * Checks the shape of generated names and passwords, and uses scripted `Math.random` draws to test
 * the limit of five tries.
 */
import { generatePassword } from './generatePassword';
import { generateUsername } from './generateUsername';

/** Makes `Math.random` bring "compassionatehippopotamus50" this many times, and then "abundantant00". */
function bringLongNames(count: number) {
  // A name takes three draws: adjective, animal, number. The added half keeps rounding away from a
  // word boundary: 26.5 / 196 * 196 floors to 26.
  const draws = Array.from({ length: count }, () => [26.5 / 196, 37.5 / 97, 0.5]).flat();
  // Once the queue is empty, 0 picks both first words and "00".
  jest.spyOn(Math, 'random').mockImplementation(() => draws.shift() ?? 0);
}

afterEach(() => jest.restoreAllMocks());

test('a suggested username is short and ends in two digits, or is empty after five long ones', () => {
  for (let count = 0; count < 300; count += 1) expect(generateUsername()).toMatch(/^([a-z]{6,18}\d\d)?$/);
  bringLongNames(4);
  expect(generateUsername()).toBe('abundantant00');
  jest.restoreAllMocks();
  bringLongNames(5);
  expect(generateUsername()).toBe('');
});

test('a generated password has the requested length and is different each time', () => {
  expect(generatePassword(24)).toMatch(/^[\w!@#$%^&*()]{24}$/);
  expect([generatePassword().length, generatePassword(0)]).toEqual([12, '']);
  expect(generatePassword(24)).not.toBe(generatePassword(24));
});
