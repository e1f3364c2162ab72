import { getTaggedEntities } from '@/app/utils/annotatedText';
import type { TaggedEntity } from '@/state/records/review';

import { type ParsedText, parseValue, PART_TYPES } from './parts';

/** A text with mentions, in the three forms in which it is sent. */
export interface TextForms {
  /** Without markup. */
  plainText: string;
  /** With the markup of its mentions. */
  annotatedText: string;
  taggedEntities: TaggedEntity[];
}

/** What a text field reports on every change. */
export interface TextReport extends TextForms {
  /** The word being typed after "@" or "#". While there is one, the suggestions need more space. */
  keyword: string;
}

/** Derives all three forms from the annotated text, so that they always match. */
export const readTaggedText = (annotatedText: string): TextForms & ParsedText => ({
  annotatedText,
  taggedEntities: getTaggedEntities(annotatedText),
  ...parseValue(annotatedText, PART_TYPES),
});
