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

/** A short id that comes as a number has lost its leading zeros. */
const shortIdOf = ({ slugId }: Pick<SluggedRecord, 'slugId'>): string | undefined =>
  typeof slugId === 'number' ? String(slugId).padStart(8, '0') : slugId;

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

function placeNameOf({ hexLocation }: SluggedRecord): string {
  const { city, admin3, admin2, admin1, country } = hexLocation ?? {};
  return (city || admin3 || admin2 || admin1 || country || '').toLowerCase();
}

/** What comes before a record's own name in its slug. */
function namePrefixOf(record: SluggedRecord, type: string): Part {
  if (type === 'dish') return record.restaurantNames?.[0];
  if (type === 'restaurant') return placeNameOf(record);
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
  return formatSlug([namePrefixOf(record, type), record.normalizedName, shortIdOf(record) || record._id], allowUnicode);
}

/** The kinds of records that have a page on the web site, and that links and push messages can name. */
export type RecordKind = 'article' | 'brand' | 'collection' | 'dish' | 'product' | 'restaurant' | 'review' | 'user';

const longId = /^[\da-f]{24}$/i;

/** The short ids with which web addresses may end; those of articles are words. */
const shortIds: Partial<Record<RecordKind, RegExp>> = {
  article: /^(?!\.+$)[^\s/\\?#%]+$/,
  brand: /^\d+$/,
  collection: /^\d{8}$/,
  dish: /^\d{8}$/,
  product: /^\d+$/,
  restaurant: /^\d+$/,
};

/** Whether a text is a valid id. Nothing else from outside may get into a request's path. */
export const isRecordId = (kind: RecordKind, id: unknown): id is string =>
  typeof id === 'string' && (longId.test(id) || Boolean(shortIds[kind]?.test(id)));

interface RecordReference {
  _id?: string | undefined;
  id?: string | undefined;
  slug?: string | undefined;
  slugId?: string | number | undefined;
}

/**
 * The id with which a page requests the record that its route names. Without a valid id it requests nothing, and says
 * that it found nothing.
 */
export function recordIdOf(kind: RecordKind, record: RecordReference | null | undefined): string | undefined {
  const id = record?._id || record?.id || record?.slug || (record && shortIdOf(record));
  return isRecordId(kind, id) ? id : undefined;
}

export const idInSlug = (slug: string): string => slug.slice(slug.lastIndexOf('-') + 1);

/** How to ask for the dish that a slug names. The short id stays a string, since it may begin with zeros. */
export function getIDQueryFromSlug(slug: string): { slugId: string } | { _id: string } | null {
  const id = idInSlug(slug);
  if (!isRecordId('dish', id)) return null;
  return longId.test(id) ? { _id: id } : { slugId: id };
}
