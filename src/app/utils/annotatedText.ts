import type { TaggedEntity } from '@/state/records/review';

/**
 * Texts are stored with their mentions marked: "Lunch with @[ann](user-5f0c...) at #[brunch](hashtag-61ab...)".
 * A brand is marked with "@" too.
 */
const markup = /(.)\[([^[]*)\]\(([^(^)]*)\)/g;

export interface Markup {
  /** All of it, as it stands in the text from `index` on. */
  original: string;
  index: number;
  /** Whoever writes such signs by hand may put anything in front. */
  trigger: string;
  name: string;
  /** With the type: "user-5f0c...". */
  id: string;
}

export const findMarkup = (text: string): Markup[] =>
  Array.from(text.matchAll(markup), ({ 0: original, 1: trigger = '', 2: name = '', 3: id = '', index }) => ({
    original,
    index,
    trigger,
    name,
    id,
  }));

function entityOf({ id: typeAndId, name }: Markup): TaggedEntity {
  const [type = '', id] = typeAndId.split('-');
  return { ...(id !== undefined && { id }), type, name };
}

/** All that a text marks, also what nobody but its writer knows. */
export const getTaggedEntities = (annotatedText: string | null | undefined): TaggedEntity[] =>
  findMarkup(annotatedText ?? '').map(entityOf);

const realMention = /^(?:#hashtag|@(?:user|brand))-[\da-f]{24}$/i;

/** What a request may say that a text mentions: its writer could have typed marks of any kind by hand. */
export const getTagsToSend = (annotatedText: string | null | undefined): TaggedEntity[] =>
  findMarkup(annotatedText ?? '')
    .filter(({ trigger, id, name }) => realMention.test(trigger + id) && name.trim() !== '')
    .map(entityOf);
