import type { LinkPreview } from './linkPreview.types';

const namedEntities: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', apos: "'", nbsp: ' ' };

function plainText(text: string): string {
  return text
    .replace(/&(?:#(\d{1,7})|#x([\da-f]{1,6})|([a-z]{2,6}));/gi, (whole, decimal, hex, name) => {
      if (name) return namedEntities[name.toLowerCase()] ?? whole;
      const code = decimal ? Number(decimal) : parseInt(hex, 16);
      return code <= 0x10ffff ? String.fromCodePoint(code) : whole;
    })
    .replace(/\s+/g, ' ')
    .trim();
}

function readAttribute(tag: string, names: string): string {
  const found = new RegExp(`\\s(?:${names})\\s*=\\s*(?:"([^"]*)|'([^']*)|([^\\s"'>]+))`, 'i').exec(tag);
  return plainText(found?.[1] ?? found?.[2] ?? found?.[3] ?? '');
}

function webAddress(text: string, base: string): string | undefined {
  try {
    const { protocol, href } = new URL(text, base);
    return protocol === 'http:' || protocol === 'https:' ? href : undefined;
  } catch {
    return undefined;
  }
}

/**
 * Reads the title, description and pictures from the tags of a page. Pages are not trusted: the text is split at "<",
 * since a regular expression over all of it could take very long, and the address is never taken from the page.
 */
export function pagePreview(html: string, address: string): LinkPreview {
  const tags = html.split('<');
  const metas = tags
    .filter((tag) => /^meta\s/i.test(tag))
    .map((tag) => ({
      name: readAttribute(tag, 'property|name').toLowerCase(),
      content: readAttribute(tag, 'content'),
    }));
  /** The contents of all meta tags with one of these names, in the order of the names. */
  const metaContents = (...names: string[]) =>
    names.flatMap((name) => metas.filter((meta) => meta.name === name && meta.content)).map(({ content }) => content);

  const titleTag = tags.find((tag) => /^title[\s>]/i.test(tag)) ?? '';
  const images = metaContents('og:image', 'og:image:url', 'twitter:image').flatMap(
    (image) => webAddress(image, address) ?? [],
  );
  return {
    url: address,
    title:
      metaContents('og:title', 'twitter:title')[0] ??
      (plainText(titleTag.slice(titleTag.indexOf('>') + 1)) || undefined),
    description: metaContents('og:description', 'twitter:description', 'description')[0],
    images: [...new Set(images)],
  };
}
