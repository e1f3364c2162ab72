import type { PageScript } from './webView.types';

/** The phones want a value at the end of a script. */
const script = (code: string, command: PageScript['command']): PageScript => ({ code: `${code}; true;`, command });

/** The page receives the text as an ordinary message event of its own window. */
export const postToPage = (text: string): PageScript =>
  script(`window.postMessage(${JSON.stringify(text)}, '*')`, { name: 'post', text });

export const scrollPageToTop: PageScript = script("window.scrollTo({ top: 0, behavior: 'smooth' })", {
  name: 'scrollToTop',
});
