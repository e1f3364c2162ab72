import { useId, useRef, useState } from 'react';

import { getTriggerSymbol } from '@/app/utils/text';
import type { ColouredInputHandle, TextChange } from '@/platform/colouredInput.types';
import { device } from '@/platform/device';
import type { MentionSuggestion } from '@/state/records/mentionSuggestion';

import { generateValueWithAddedSuggestion } from './public/addSuggestion';
import { generateValueFromPartsAndChangedText } from './public/editText';
import { getMentionPartSuggestionKeywords, getSearchKeywordFromKeywords } from './public/keywords';
import { PART_TYPES, type Span } from './public/parts';
import { generateNewSelection } from './public/predictSelection';
import { readTaggedText, type TextReport } from './public/taggedText';
import { type Lookup, useSuggestions } from './useSuggestions';

interface TaggingSettings {
  /** The initial text with its markup. Without one, `normalText` is used. Read only once, like the greeting. */
  taggedText?: string;
  normalText?: string;
  /** Used when there is no text, such as "@ann ". This name is not searched for. */
  greeting?: string;
  /** How long typing has to pause before the search, in ms. */
  pause: number;
  onChange?: (report: TextReport) => void;
}

const noLookup: Lookup = { trigger: '@', keyword: '' };
const textStart: Span = { start: 0, end: 0 };

const MOST_REMEMBERED = 200;

/** Undo brings back only plain text. This remembers the annotated text for each plain one, and so its mentions. */
function remember(past: Map<string, string>, plainText: string, annotatedText: string): void {
  past.delete(plainText);
  past.set(plainText, annotatedText);
  const [oldest = ''] = past.keys();
  if (past.size > MOST_REMEMBERED) past.delete(oldest);
}

const begin = (text: string) => ({ ...readTaggedText(text), lookup: noLookup, cursor: textStart });

/** The logic of a text field in which members, brands and hashtags can be mentioned. */
export function useTagging({ taggedText, normalText, greeting = '', pause, onChange }: TaggingSettings) {
  const [written, setWritten] = useState(() => begin(taggedText || normalText || greeting));
  const [greeted] = useState(greeting);
  /** A ref, since letters may come faster than renders. */
  const latest = useRef(written);
  const selection = useRef(textStart);
  const past = useRef(new Map<string, string>());
  /** The last word for which nothing was found: what is typed after it and a space is not looked up either. */
  const unknown = useRef<string>(undefined);
  const field = useRef<ColouredInputHandle>(null);
  const offers = useId();

  const write = (text: ReturnType<typeof readTaggedText>, lookup = noLookup, cursor = textStart) => {
    latest.current = { ...text, lookup, cursor };
    setWritten(latest.current);
    const { plainText, annotatedText, taggedEntities } = text;
    onChange?.({ keyword: lookup.keyword, plainText, annotatedText, taggedEntities });
  };

  const stopLookup = () => {
    if (latest.current.lookup.keyword) write(latest.current);
  };
  const goesOnFromUnknown = (word: string) =>
    unknown.current !== undefined && word.includes(' ') && word.startsWith(unknown.current);
  const suggestions = useSuggestions(written.lookup, pause, ({ trigger, keyword }, count) => {
    const word = trigger + keyword;
    if (count === 0) unknown.current = word;
    if (count === undefined || goesOnFromUnknown(word)) stopLookup();
  });

  const change = ({ text, selection: told, isUndo }: TextChange) => {
    const { parts, plainText, annotatedText, taggedEntities } = latest.current;
    if (text === plainText) return;
    if (taggedEntities.length > 0) remember(past.current, plainText, annotatedText);
    const cursor = told ?? generateNewSelection(device.os, selection.current, text, plainText);
    const next = readTaggedText(
      (isUndo && past.current.get(text)) || generateValueFromPartsAndChangedText(parts, plainText, text),
    );
    const keywords = getMentionPartSuggestionKeywords(next.parts, next.plainText, cursor, PART_TYPES);
    const { keyword = '', trigger = '@' } = getSearchKeywordFromKeywords(keywords);
    const word = trigger + keyword;
    const isGreeting = greeted !== '' && word.startsWith(greeted);
    const isLookedUp = keyword.trim() !== '' && !isGreeting && !goesOnFromUnknown(word);
    write(next, isLookedUp ? { keyword, trigger } : noLookup, cursor);
    // A mention whose markup was typed by hand replaces that markup.
    if (next.plainText !== text) field.current?.show(next.plainText, cursor.end - text.length + next.plainText.length);
  };

  const select = (suggestion: MentionSuggestion) => {
    const { parts, plainText, lookup, cursor } = latest.current;
    const partType = PART_TYPES.find(({ trigger }) => trigger === getTriggerSymbol(suggestion.type));
    if (!partType || !lookup.keyword || lookup.trigger !== partType.trigger) return;
    const next = generateValueWithAddedSuggestion(parts, partType, plainText, cursor, suggestion);
    if (next === undefined) return;
    write(readTaggedText(next));
    const text = latest.current.plainText;
    field.current?.show(text, cursor.end - plainText.length + text.length);
  };

  return {
    ...written,
    suggestions,
    select,
    stopLookup,
    /** Removes the text that was sent, and keeps what was typed after it. */
    takeAway(sent: string) {
      const { annotatedText } = latest.current;
      if (annotatedText.startsWith(sent)) write(readTaggedText(annotatedText.slice(sent.length)));
    },
    field: {
      handle: field,
      offers,
      onLeave: stopLookup,
      onChange: change,
      onSelectionChange: (next: Span) => {
        selection.current = next;
      },
    },
  };
}
