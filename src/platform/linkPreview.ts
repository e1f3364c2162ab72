/*
 * Fetches a web page and builds a preview from the start of its HTML. It rejects for other kinds
 * of addresses, for answers that are no HTML page, and when time runs out.
 */
import { fetch } from 'expo/fetch';

import type { LinkPreviewReader } from './linkPreview.types';
import { pagePreview } from './pagePreview';

const TIMEOUT_MS = 5000;
/** Only the start of a page is read, since its meta tags are there. */
const MAX_BYTES = 256 * 1024;

async function readStart(body: ReadableStream<Uint8Array>): Promise<string> {
  const decoder = new TextDecoder();
  const reader = body.getReader();
  let text = '';
  // The size is checked before each read, so the last chunk may go beyond the limit.
  for (let size = 0; size < MAX_BYTES;) {
    const { done, value } = await reader.read();
    if (done) break;
    size += value.length;
    // Keeps back the bytes of a character that is split between two chunks.
    text += decoder.decode(value, { stream: true });
  }
  return text;
}

export const linkPreview: LinkPreviewReader = {
  async preview(address) {
    if (!/^https?:\/\//i.test(address)) throw new Error('Only web pages have a preview');
    const request = new AbortController();
    // The time limit also covers reading the body, since the timer runs until `finally`.
    const timer = setTimeout(() => request.abort(), TIMEOUT_MS);
    try {
      const page = await fetch(address, {
        credentials: 'omit',
        headers: { Accept: 'text/html' },
        signal: request.signal,
      });
      const isPage = page.ok && /html/i.test(page.headers.get('content-type') ?? '');
      if (!isPage || !page.body) throw new Error('The address shows no page');
      // The `await` is needed: without it, `finally` would abort the request while the body is
      // still being read.
      return pagePreview(await readStart(page.body), page.url || address);
    } finally {
      clearTimeout(timer);
      // Stops the download of a long page.
      request.abort();
    }
  },
};
