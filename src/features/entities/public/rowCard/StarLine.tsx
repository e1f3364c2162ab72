import { COLORS } from '@/app/constants/colors';
import { OverallRating } from '@/components/OverallRating';

import { RowLine, RowText } from './Row';

interface Props {
  /** To the nearest half star. */
  stars?: number;
  /** How many reviews there are, in words. */
  count: string;
}

export const StarLine = ({ stars, count }: Props) => (
  <RowLine>
    <OverallRating color={COLORS.nooch.p100} emptyColor={COLORS.liquorice.p50} overall={stars} size={14} spacing={2} />
    <RowText>{count}</RowText>
  </RowLine>
);
