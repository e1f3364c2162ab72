import type { Ref } from 'react';
import type { TextInputProps, TextStyle } from 'react-native';

/** Positions in a JavaScript string (UTF-16 code units); `end` is exclusive. */
export interface TextSelection {
  start: number;
  end: number;
}

/** A piece of the text, in the field's own colour or another one. */
export interface ColouredPiece {
  text: string;
  color?: string;
  /**
   * Phones draw the piece in this font, and not in its colour. Browsers keep the colour: with another font, the drawn
   * letters would no longer lie exactly over those of the field.
   */
  fontFamily?: string;
}

export interface TextChange {
  text: string;
  /** The selection after the change. A field may report it only later, through `onSelectionChange`. */
  selection?: TextSelection;
  /** Whether the change was an undo or redo. Only browsers report that. */
  isUndo?: boolean;
}

export interface ColouredInputHandle {
  focus(): void;
  /**
   * Shows a text that the person has not typed, such as one with a mention that they have picked, and moves the cursor.
   * Call it before `pieces` change: browsers can then undo the change like typing.
   */
  show(text: string, cursor: number): void;
}

export interface ColouredInputProps extends Pick<
  TextInputProps,
  'accessibilityLabel' | 'autoFocus' | 'editable' | 'placeholder' | 'testID'
> {
  /** The whole text, cut into pieces. */
  pieces: ColouredPiece[];
  onChange(change: TextChange): void;
  onSelectionChange?(selection: TextSelection): void;
  /** Called when the person leaves the field, but not when they go to the suggestions. */
  onLeave?(): void;
  /** The id of the element with suggestions for the word that is being typed. */
  suggestionsId?: string;
  handle?: Ref<ColouredInputHandle>;
  font: Required<Pick<TextStyle, 'fontFamily' | 'fontSize' | 'lineHeight'>> & { color: string };
  placeholderColor: string;
  /** The space around the text, which scrolls with the text. */
  padding: number;
  /** The field grows with its text, or with the room that its parent has. At `maxHeight` it begins to scroll. */
  minHeight: number;
  maxHeight: number;
}
