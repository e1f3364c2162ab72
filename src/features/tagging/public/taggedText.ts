import { getTaggedEntities } from '@/app/utils/annotatedText';
import type { TaggedEntity } from '@/state/records/review';

import { type ParsedText, parseValue, PART_TYPES } from './parts';

/** What was written, in the three forms in which it is sent. */
export interface TaggedText {
  /** As it is read. */
  plainText: string;
  /** With its mentions marked. */
  annotatedText: string;
  taggedEntities: TaggedEntity[];
}

/** What a field tells of each change. */
export interface TextReport extends TaggedText {
  /** What is being typed behind "@" or "#": while there is some, the suggestions need the room. */
  keyword: string;
}

/** All forms come from the one that holds everything, so that they agree. */
export const readTaggedText = (annotatedText: string): TaggedText & ParsedText => ({
  annotatedText,
  taggedEntities: getTaggedEntities(annotatedText),
  ...parseValue(annotatedText, PART_TYPES),
});
