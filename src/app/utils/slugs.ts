type Part = string | number | null | undefined;

interface SluggedRecord {
  _id?: string;
  slugId?: string | number;
  normalizedName?: string;
  /** Of a dish. */
  restaurantNames?: readonly string[];
  /** Of a restaurant. */
  hexLocation?: Partial<Record<'city' | 'admin3' | 'admin2' | 'admin1' | 'country', string | null>> | null;
  /** Of a product. */
  brand?: { normalizedName?: string } | string | null;
}

interface SlugOptions {
  /** Keeps letters of every script, percent-encoded. */
  allowUnicode?: boolean;
}

function formatSlug(parts: Part[], allowUnicode: boolean): string {
  const unwanted = allowUnicode ? /[!#$()*+,/:;=?@[\]%]/g : /[^a-z\d -]/gi;
  const slug = parts
    .join(' ')
    .replaceAll('&', ' and ')
    .replaceAll("'", '')
    .replace(unwanted, ' ')
    .trim()
    .replace(/\s/g, '-')
    .replace(/-{2,}/g, '-');
  return allowUnicode ? encodeURIComponent(slug).replace(/[^a-z\d%-]/gi, '') : slug;
}

function placeOf({ hexLocation }: SluggedRecord): string {
  const { city, admin3, admin2, admin1, country } = hexLocation ?? {};
  return (city || admin3 || admin2 || admin1 || country || '').toLowerCase();
}

/** What stands before a record's own name in its slug. */
function contextOf(record: SluggedRecord, type: string): Part {
  if (type === 'dish') return record.restaurantNames?.[0];
  if (type === 'restaurant') return placeOf(record);
  if (type === 'product' && typeof record.brand === 'object') return record.brand?.normalizedName;
  return undefined;
}

/** The last part of a record's address on the web site. */
export function generateSlugFromModel(
  record: SluggedRecord | null | undefined,
  type: string,
  { allowUnicode = false }: SlugOptions = {},
): string {
  if (!record || Object.keys(record).length === 0) return '';
  return formatSlug([contextOf(record, type), record.normalizedName, record.slugId || record._id], allowUnicode);
}

type SlugQuery = { slugId: number } | { _id: string };

/** The id at the end of a slug, or null when it ends in none. */
export function getIDQueryFromSlug(slug: string): SlugQuery | null {
  const id = slug.slice(slug.lastIndexOf('-') + 1);
  if (/^\d{8}$/.test(id)) return { slugId: Number(id) };
  return /^[\da-f]{24}$/i.test(id) ? { _id: id } : null;
}
