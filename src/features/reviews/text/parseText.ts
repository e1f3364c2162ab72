import { findMarkup } from '@/app/utils/annotatedText';
import { getURLWithProtocol, URL_REGEX } from '@/app/utils/links';
import { isRecordId } from '@/app/utils/slugs';
import { formatClickableText, HASHTAG_REGEX } from '@/app/utils/text';
import { getEntry } from '@/state/getEntry';
import type { TaggedEntity } from '@/state/records/review';

/** A part of a text: plain, or a link. */
export interface Piece {
  text: string;
  /** Where a press on it leads: a web address, or a path of the app. */
  url?: string;
}

/** A match in a text, and the piece that replaces it. */
interface Match {
  index: number;
  length: number;
  piece?: Piece;
}

const paths: Record<string, (entity: TaggedEntity) => string | undefined> = {
  hashtag: ({ name }) => `/hashtags/${name}`,
  user: ({ id, name }) => `/users/${name}${isRecordId('user', id) ? `?userId=${id}` : ''}`,
  brand: ({ id }) => id && `/brands/${id}`,
};

/** Undefined for a mention that cannot be opened: people may have typed its markup by hand. */
function toPiece(entity: TaggedEntity): Piece | undefined {
  const { type, name } = entity;
  const url = getEntry(paths, type)?.(entity);
  return url && name?.trim() ? { text: formatClickableText(name, type), url } : undefined;
}

type Find = (text: string) => Match[];

const findMentions: Find = (text) =>
  findMarkup(text).map(({ original, index, trigger, name, id: typeAndId }) => {
    const [type = '', id] = typeAndId.split('-');
    return { index, length: original.length, piece: /[@#]/.test(trigger) ? toPiece({ type, id, name }) : undefined };
  });

/** A quick check first, since most texts have no address. */
const mayHaveAddress = (text: string) => /\.[a-z]{2}/i.test(text);

const findAddresses: Find = (text) =>
  Array.from(mayHaveAddress(text) ? text.matchAll(URL_REGEX) : [], ({ 0: address, index }) => ({
    index,
    length: address.length,
    piece: { text: address, url: getURLWithProtocol(address) },
  }));

const findHashtags: Find = (text) =>
  Array.from(text.matchAll(HASHTAG_REGEX), ({ 0: tag, 1: name = '', index }) => ({
    index,
    length: tag.length,
    piece: { text: tag, url: `/hashtags/${name}` },
  }));

/** Next to a Latin letter, a name is part of a longer word. Chinese and Japanese put no spaces around a name. */
const LETTER = /[\p{Script=Latin}\d_]/u;

const findName =
  (name: string, piece: Piece): Find =>
  (text) => {
    const matches: Match[] = [];
    for (let index = text.indexOf(name); index >= 0; index = text.indexOf(name, index + name.length)) {
      const neighbours = text.charAt(index - 1) + text.charAt(index + name.length);
      if (!LETTER.test(neighbours)) matches.push({ index, length: name.length, piece });
    }
    return matches;
  };

/** The signs that can stand in front of a name. Brands also appear without a sign. */
const signs: Record<string, string[]> = { hashtag: ['#'], user: ['@'], brand: ['', '@'] };

/** Looks for what the writer chose from the suggestions, the longer names first. */
const findTagged = (entities: readonly TaggedEntity[]): Find[] =>
  entities
    .flatMap((entity) => {
      const piece = toPiece(entity);
      return piece ? (signs[entity.type] ?? []).map((sign) => ({ name: sign + entity.name, piece })) : [];
    })
    .sort((a, b) => b.name.length - a.name.length)
    .map(({ name, piece }) => findName(name, piece));

/** Splits plain pieces at the matches in them. Links that were found before stay as they are. */
const splitAtMatches = (pieces: Piece[], find: Find): Piece[] =>
  pieces.flatMap((whole) => {
    if (whole.url !== undefined) return whole;
    const { text } = whole;
    const parts: Piece[] = [];
    let end = 0;
    for (const { index, length, piece } of find(text)) {
      if (!piece) continue;
      if (index > end) parts.push({ text: text.slice(end, index) });
      parts.push(piece);
      end = index + length;
    }
    if (end === 0) return whole;
    return end < text.length ? [...parts, { text: text.slice(end) }] : parts;
  });

/** Splits a text into plain pieces and links: mentions, web addresses and hashtags. */
export const parseText = (text: string, entities: readonly TaggedEntity[]): Piece[] =>
  [findMentions, findAddresses, ...findTagged(entities), findHashtags].reduce(splitAtMatches, [{ text }]);
