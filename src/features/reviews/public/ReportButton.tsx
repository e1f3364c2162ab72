import { Pressable } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FlagIcon } from '@/components/icons/FlagIcon';
import { useAppDispatch } from '@/state/hooks';
import type { ReviewEntry } from '@/state/reviews/all';

import { reportReview } from './reportReview';

interface Props {
  screen: string;
  item: ReviewEntry;
}

export function ReportButton({ screen, item }: Props) {
  const dispatch = useAppDispatch();
  return (
    <Pressable
      accessibilityLabel="report"
      accessibilityRole="button"
      onPress={() => dispatch(reportReview(item, screen))}
      style={{ padding: 10, margin: -10 }}
    >
      <FlagIcon color={COLORS.black} height={24} width={24} />
    </Pressable>
  );
}
