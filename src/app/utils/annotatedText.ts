import type { TaggedEntity } from '@/state/records/review';

/**
 * Texts are stored with their mentions marked: "Lunch with @[ann](user-5f0c...) at #[brunch](hashtag-61ab...)".
 * A brand is marked with "@" too.
 */
const markup = /(.)\[([^[]*)\]\(([^(^)]*)\)/g;

export interface Markup {
  /** The whole markup, as it appears in the text at `index`. */
  original: string;
  index: number;
  /** Normally "@" or "#", but somebody who types markup by hand may put anything here. */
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

/** All mentions in a text, also those that its writer made up by typing markup. */
export const getTaggedEntities = (annotatedText: string | null | undefined): TaggedEntity[] =>
  findMarkup(annotatedText ?? '').map(entityOf);

const realMention = /^(?:#hashtag|@(?:user|brand))-[\da-f]{24}$/i;

/** The mentions that a request may name: only those with a real id, since anybody can type markup by hand. */
export const getTagsToSend = (annotatedText: string | null | undefined): TaggedEntity[] =>
  findMarkup(annotatedText ?? '')
    .filter(({ trigger, id, name }) => realMention.test(trigger + id) && name.trim() !== '')
    .map(entityOf);
