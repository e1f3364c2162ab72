const { readFileSync } = require('node:fs');
const path = require('node:path');

/** Where the app reads its variables, each by its full name. */
const settings = path.join(__dirname, '../src/platform/settings.ts');

/** Without these the app has no such pages and makes no links shorter, and speaks to nobody else instead. */
const optional = new Set([
  'EXPO_PUBLIC_EMBEDDED_APP_URL',
  'EXPO_PUBLIC_SHORT_LINKS_URL',
  'EXPO_PUBLIC_INVITE_LINK_DOMAIN',
]);

const isAddress = /_(URL|ROOT|PREFIX|DSN)$/;

/**
 * What a build for people lacks: it would send them, and their passwords, to a sandbox, or over an open line.
 * @param {Record<string, string | undefined>} variables
 * @returns {string[]}
 */
function forgottenSettings(variables) {
  const names = new Set(readFileSync(settings, 'utf8').match(/EXPO_PUBLIC_\w+/g));
  return [...names].flatMap((name) => {
    const value = variables[name];
    if (!value) return optional.has(name) ? [] : `${name} is not set`;
    const isOpen = isAddress.test(name) ? !/^https:\/\//i.test(value) : /^http:/i.test(value);
    return isOpen ? `${name} is no https address` : [];
  });
}

module.exports = { forgottenSettings };
