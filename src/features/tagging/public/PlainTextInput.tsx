import { getValidLinks } from '@/app/utils/links';
import type { ColouredInputProps } from '@/platform/colouredInput.types';

import { highlightSpecialText } from '../pieces';
import { TaggedField } from '../TaggedField';

type Props = Omit<ColouredInputProps, 'font' | 'padding' | 'pieces' | 'placeholderColor'> & { text: string };

/** A text field that stores no mentions. It colours tags and links as readers will see them. */
export const PlainTextInput = ({ text, ...props }: Props) => (
  <TaggedField {...props} pieces={highlightSpecialText(text, getValidLinks(text))} />
);
