import { settings } from './settings';

interface LongLink {
  link: string;
  /** The beginning of the short link. */
  domainUriPrefix: string;
  analytics: { campaign: string; medium: string };
}

const TIMEOUT_MS = 3000;

/** Returns a short link that leads to the long one, or the long one itself if the service fails or there is none. */
export async function buildShortLink(request: LongLink): Promise<string> {
  if (!settings.shortLinksUrl) return request.link;
  const aborter = new AbortController();
  const timer = setTimeout(() => aborter.abort(), TIMEOUT_MS);
  try {
    const answer = await fetch(settings.shortLinksUrl, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(request),
      signal: aborter.signal,
    });
    const { shortLink } = (await answer.json()) as { shortLink?: unknown };
    return answer.ok && typeof shortLink === 'string' && shortLink ? shortLink : request.link;
  } catch {
    return request.link;
  } finally {
    clearTimeout(timer);
  }
}
