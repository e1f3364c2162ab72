import { COPY } from '@/i18n/copy';

import { passwordProblem, referralCodeProblem, usernameProblem } from './signUpRules';

const { username, referralCode, password } = COPY.en.simpleSignUp.validation;
const textOf = (key?: string) => key && key.split('.').reduce((node: object, name) => Object(node)[name], COPY.en);

test.each([
  [usernameProblem, '', username.required],
  [usernameProblem, 'Joyful-Spider35', undefined],
  [usernameProblem, 'a'.repeat(20), undefined],
  [usernameProblem, '_'.repeat(21), username.max],
  [usernameProblem, 'zoë', username.matches],
  [referralCodeProblem, '', undefined],
  [referralCodeProblem, 'friend-7', undefined],
  [referralCodeProblem, 'A'.repeat(21), referralCode.max],
  [referralCodeProblem, 'a b', referralCode.matches],
  [passwordProblem, '', password.required],
  [passwordProblem, '1234567', password.min],
  [passwordProblem, 'x'.repeat(99), undefined],
  [passwordProblem, 'x'.repeat(100), password.max],
])('%p says of "%s": %s', (problemOf, text, expected) => {
  expect(textOf(problemOf(text))).toBe(expected);
});
