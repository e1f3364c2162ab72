import type { PageScript } from './webView.types';

/** On phones, a script has to end with a value. */
const script = (code: string, command: PageScript['command']): PageScript => ({ code: `${code}; true;`, command });

/** The page receives the text as an ordinary message event of its own window. */
export const postToPage = (text: string): PageScript =>
  script(`window.postMessage(${JSON.stringify(text)}, '*')`, { name: 'post', text });

export const scrollPageToTop: PageScript = script("window.scrollTo({ top: 0, behavior: 'smooth' })", {
  name: 'scrollToTop',
});
