import type { TextKey } from '@/i18n/textKeys';

/** The message for the first rule that a text breaks. */
type Rule = (text: string) => TextKey | undefined;

const isPlain = (text: string) => /^[a-z\d-]*$/i.test(text);

export const referralCodeProblem: Rule = (code) => {
  if (code.length > 20) return 'simpleSignUp.validation.referralCode.max';
  return isPlain(code) ? undefined : 'simpleSignUp.validation.referralCode.matches';
};

export const usernameProblem: Rule = (username) => {
  if (!username) return 'simpleSignUp.validation.username.required';
  if (username.length > 20) return 'simpleSignUp.validation.username.max';
  return isPlain(username) ? undefined : 'simpleSignUp.validation.username.matches';
};

export const passwordProblem: Rule = (password) => {
  if (!password) return 'simpleSignUp.validation.password.required';
  if (password.length < 8) return 'simpleSignUp.validation.password.min';
  return password.length > 99 ? 'simpleSignUp.validation.password.max' : undefined;
};
