const { readFileSync } = require('node:fs');
const path = require('node:path');

/** Where the app reads its variables, each by its full name. */
const settings = path.join(__dirname, '../src/platform/settings.ts');

/** May be missing: the app then has no such pages or short links, but does not use the sandbox instead. */
const optional = new Set([
  'EXPO_PUBLIC_EMBEDDED_APP_URL',
  'EXPO_PUBLIC_SHORT_LINKS_URL',
  'EXPO_PUBLIC_INVITE_LINK_DOMAIN',
]);

const isAddress = /_(URL|ROOT|PREFIX|DSN)$/;

/**
 * Lists what is missing or unsafe for a release build, which would otherwise send members' passwords to a sandbox, or
 * unencrypted.
 * @param {Record<string, string | undefined>} variables
 * @returns {string[]}
 */
function forgottenSettings(variables) {
  const names = new Set(readFileSync(settings, 'utf8').match(/EXPO_PUBLIC_\w+/g));
  return [...names].flatMap((name) => {
    const value = variables[name];
    if (!value) return optional.has(name) ? [] : `${name} is not set`;
    const isUnsafe = isAddress.test(name) ? !/^https:\/\//i.test(value) : /^http:/i.test(value);
    return isUnsafe ? `${name} is not an https address` : [];
  });
}

module.exports = { forgottenSettings };
