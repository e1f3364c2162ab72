import type { Ref } from 'react';
import type { TextInputProps, TextStyle } from 'react-native';

/** Counted as the letters of a JavaScript text; `end` lies behind the last one. */
export interface TextSelection {
  start: number;
  end: number;
}

/** A piece of the text, in the field's own colour or another one. */
export interface ColouredPiece {
  text: string;
  color?: string;
}

export interface TextChange {
  text: string;
  /** What is selected now; a field may tell it only afterwards. */
  selection?: TextSelection;
  /** An earlier text was brought back. Only browsers tell it. */
  isUndo?: boolean;
}

export interface ColouredInputHandle {
  focus(): void;
  /**
   * Puts the cursor where it belongs in a text that the person has not typed. Call it before the pieces change,
   * so that they can undo it like their own typing.
   */
  show(text: string, cursor: number): void;
}

export interface ColouredInputProps extends Pick<
  TextInputProps,
  'accessibilityLabel' | 'autoFocus' | 'editable' | 'placeholder' | 'testID'
> {
  /** Together they spell the text. */
  pieces: ColouredPiece[];
  onChange(change: TextChange): void;
  onSelectionChange?(selection: TextSelection): void;
  /** The person has gone on to something else: not to what is offered for the word that they are typing. */
  onLeave?(): void;
  /** The id of what is offered. */
  offers?: string;
  handle?: Ref<ColouredInputHandle>;
  font: Required<Pick<TextStyle, 'fontFamily' | 'fontSize' | 'lineHeight'>> & { color: string };
  placeholderColor: string;
  /** Around the text; it scrolls with it. */
  padding: number;
  /** The field grows with its text, or with the room around it, from the one to the other, and scrolls from there on. */
  minHeight: number;
  maxHeight: number;
}
