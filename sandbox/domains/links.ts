/*
 * Turns a web address into a preview: `titleOf` makes a title of the path or the host name, and
 * that title also goes into the address of the picture.
 */
import { decoded } from '../frame/decoded';
import { Refusal } from '../frame/Refusal';
import type { SandboxApp } from '../frame/viewer';
import { pictureAddress } from '../media/drawPicture';

/** "www.green-fork.example/summer-menu" is titled "Summer menu". */
function titleOf({ hostname, pathname }: URL): string {
  const last = decoded(pathname.split('/').filter(Boolean).at(-1) ?? '');
  const words = (last || hostname.replace(/^www\./, ''))
    .replace(/\.\w+$/, '')
    .replace(/[-_+]+/g, ' ')
    .trim();
  return words.charAt(0).toUpperCase() + words.slice(1);
}

export function register(app: SandboxApp): void {
  /** A link preview, made up from the address: the sandbox asks no other server. */
  app.get('/links/preview', (c) => {
    const address = c.req.query('url') ?? '';
    // `canParse` accepts other schemes too, such as "mailto:", so the scheme needs a test of its
    // own.
    if (!URL.canParse(address) || !/^https?:/.test(address)) throw new Refusal(400, 'This is no web address');
    const url = new URL(address);
    const title = titleOf(url);
    return c.json({
      url: address,
      title,
      description: `A page of ${url.hostname}`,
      images: [pictureAddress('garden', title || url.hostname)],
    });
  });
}
