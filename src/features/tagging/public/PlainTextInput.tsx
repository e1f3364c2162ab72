import { useRef, type Ref } from 'react';

import { getValidLinks } from '@/app/utils/links';
import type { ColouredInputHandle, ColouredInputProps, TextSelection } from '@/platform/colouredInput.types';

import { highlightSpecialText } from '../pieces';
import { TaggedField } from '../TaggedField';

type FieldProps = 'accessibilityLabel' | 'maxHeight' | 'minHeight' | 'offers' | 'onLeave' | 'placeholder' | 'testID';

interface Props extends Pick<ColouredInputProps, FieldProps> {
  text: string;
  /** Is told what is selected now, too. */
  onChange: (text: string, selection: TextSelection) => void;
  handle?: Ref<ColouredInputHandle>;
}

/** A text that keeps no mentions of its own. Tags and links stand out in it, as they will for its readers. */
export function PlainTextInput({ text, onChange, ...props }: Props) {
  const selection = useRef<TextSelection>({ start: 0, end: 0 });
  return (
    <TaggedField
      {...props}
      onChange={({ text: next, selection: told }) => {
        // Fields that do not tell it have moved it by what was typed.
        const end = Math.max(0, selection.current.end + next.length - text.length);
        selection.current = told ?? { start: end, end };
        onChange(next, selection.current);
      }}
      onSelectionChange={(next) => {
        selection.current = next;
      }}
      pieces={highlightSpecialText(text, getValidLinks(text))}
    />
  );
}
