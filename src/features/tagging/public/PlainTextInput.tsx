import { getValidLinks } from '@/app/utils/links';
import type { ColouredInputProps } from '@/platform/colouredInput.types';

import { highlightSpecialText } from '../pieces';
import { TaggedField } from '../TaggedField';

type Props = Omit<ColouredInputProps, 'font' | 'padding' | 'pieces' | 'placeholderColor'> & { text: string };

/** A text that keeps no mentions of its own. Tags and links stand out in it, as they will for its readers. */
export const PlainTextInput = ({ text, ...props }: Props) => (
  <TaggedField {...props} pieces={highlightSpecialText(text, getValidLinks(text))} />
);
