import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { ColouredInput } from '@/platform/colouredInput';
import type { ColouredInputProps } from '@/platform/colouredInput.types';

type Props = Omit<ColouredInputProps, 'font' | 'padding' | 'placeholderColor'>;

/** The text field for mentions, with the font that posts and comments have in common. */
export const TaggedField = (props: Props) => (
  <ColouredInput {...props} font={font} padding={8} placeholderColor={COLORS.liquorice.p70} />
);

const font = { fontFamily: FONTS.Montserrat[400], fontSize: 14, lineHeight: 20, color: COLORS.liquorice.p100 };
