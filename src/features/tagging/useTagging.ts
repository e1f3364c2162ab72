import { useId, useRef, useState } from 'react';

import { getTriggerSymbol } from '@/app/utils/text';
import type { ColouredInputHandle, ColouredInputProps, TextChange } from '@/platform/colouredInput.types';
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
  /** The initial text with its markup. Later changes of these three texts have no effect. */
  taggedText?: string;
  /** The initial text if there is none with markup. */
  normalText?: string;
  /** The initial text if there is no other, such as "@ann ". This name is not searched for. */
  greeting?: string;
  /** How long typing has to pause before the search, in ms. */
  pause: number;
  onChange?: (report: TextReport) => void;
}

const noLookup: Lookup = { trigger: '@', keyword: '' };
const textStart: Span = { start: 0, end: 0 };

const MAX_REMEMBERED = 200;

/** Undo brings back only plain text. This remembers the annotated text that belongs to it, and so its mentions. */
function remember(annotatedTexts: Map<string, string>, plainText: string, annotatedText: string): void {
  annotatedTexts.delete(plainText);
  annotatedTexts.set(plainText, annotatedText);
  const [oldest = ''] = annotatedTexts.keys();
  if (annotatedTexts.size > MAX_REMEMBERED) annotatedTexts.delete(oldest);
}

const startWith = (text: string) => ({ ...readTaggedText(text), lookup: noLookup, cursor: textStart });

/** The logic of a text field in which members, brands and hashtags can be mentioned. */
export function useTagging({ taggedText, normalText, greeting = '', pause, onChange }: TaggingSettings) {
  const [shown, setShown] = useState(() => startWith(taggedText || normalText || greeting));
  const [initialGreeting] = useState(greeting);
  /** Like `shown`, but up to date at once: letters may come faster than renders. */
  const latest = useRef(shown);
  /** The selection that the field has reported last. */
  const selection = useRef(textStart);
  /** Former annotated texts by their plain text, for undo. */
  const annotatedTexts = useRef(new Map<string, string>());
  /** The last word for which nothing was found. If more words follow it, they are not looked up either. */
  const unmatchedWord = useRef<string>(undefined);
  const handle = useRef<ColouredInputHandle>(null);
  const suggestionsId = useId();

  const update = (text: ReturnType<typeof readTaggedText>, lookup = noLookup, cursor = textStart) => {
    latest.current = { ...text, lookup, cursor };
    setShown(latest.current);
    const { plainText, annotatedText, taggedEntities } = text;
    onChange?.({ keyword: lookup.keyword, plainText, annotatedText, taggedEntities });
  };

  /** Replaces the text in the field. The cursor keeps its distance from the end of the text. */
  const showInField = (text: string, oldText: string, cursor: Span) =>
    handle.current?.show(text, cursor.end + text.length - oldText.length);

  const stopLookup = () => {
    if (latest.current.lookup.keyword) update(latest.current);
  };
  const continuesUnmatchedWord = (word: string) =>
    unmatchedWord.current !== undefined && word.includes(' ') && word.startsWith(unmatchedWord.current);
  const suggestions = useSuggestions(shown.lookup, pause, ({ trigger, keyword }, count) => {
    const word = trigger + keyword;
    if (count === 0) unmatchedWord.current = word;
    if (count === undefined || continuesUnmatchedWord(word)) stopLookup();
  });

  const change = ({ text, selection: reportedSelection, isUndo }: TextChange) => {
    const { parts, plainText, annotatedText, taggedEntities } = latest.current;
    if (text === plainText) return;
    if (taggedEntities.length > 0) remember(annotatedTexts.current, plainText, annotatedText);
    const cursor = reportedSelection ?? generateNewSelection(device.os, selection.current, text, plainText);
    const next = readTaggedText(
      (isUndo && annotatedTexts.current.get(text)) || generateValueFromPartsAndChangedText(parts, plainText, text),
    );
    const keywords = getMentionPartSuggestionKeywords(next.parts, next.plainText, cursor, PART_TYPES);
    const { keyword = '', trigger = '@' } = getSearchKeywordFromKeywords(keywords);
    const word = trigger + keyword;
    const isGreeting = initialGreeting !== '' && word.startsWith(initialGreeting);
    const isLookedUp = keyword.trim() !== '' && !isGreeting && !continuesUnmatchedWord(word);
    update(next, isLookedUp ? { keyword, trigger } : noLookup, cursor);
    // If somebody has typed the markup of a mention by hand, the field now shows the mention instead.
    if (next.plainText !== text) showInField(next.plainText, text, cursor);
  };

  const select = (suggestion: MentionSuggestion) => {
    const { parts, plainText, lookup, cursor } = latest.current;
    const partType = PART_TYPES.find(({ trigger }) => trigger === getTriggerSymbol(suggestion.type));
    if (!partType || !lookup.keyword || lookup.trigger !== partType.trigger) return;
    const next = generateValueWithAddedSuggestion(parts, partType, plainText, cursor, suggestion);
    if (next === undefined) return;
    update(readTaggedText(next));
    showInField(latest.current.plainText, plainText, cursor);
  };

  return {
    ...shown,
    suggestions,
    select,
    stopLookup,
    /** Removes the text that was sent, and keeps what was typed after it. */
    removeSent(sent: string) {
      const { annotatedText } = latest.current;
      if (annotatedText.startsWith(sent)) update(readTaggedText(annotatedText.slice(sent.length)));
    },
    /** Props for the text field. */
    field: {
      handle,
      suggestionsId,
      onLeave: stopLookup,
      onChange: change,
      onSelectionChange: (next: Span) => {
        selection.current = next;
      },
    } satisfies Partial<ColouredInputProps>,
  };
}
