import { Pressable } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { HiddenEyeIcon } from '@/components/icons/HiddenEyeIcon';
import { useLoginGate } from '@/components/useLoginGate';
import { useAppDispatch } from '@/state/hooks';
import { engagementActions } from '@/tracking/vocabulary';

import { hideContent } from './hideContent';

interface Props {
  screen: string;
  reviewId: string;
}

/** Hides a review for a member, and leads visitors to the sign-up. */
export function HideContentButton({ screen, reviewId }: Props) {
  const dispatch = useAppDispatch();
  const [hide] = useLoginGate(screen, engagementActions.blockContent, () => dispatch(hideContent(reviewId)));
  return (
    <Pressable
      accessibilityLabel="eye-with-line"
      accessibilityRole="button"
      onPress={() => void hide()}
      style={{ padding: 10, margin: -10, marginLeft: 0 }}
    >
      <HiddenEyeIcon color={COLORS.black} height={24} width={24} />
    </Pressable>
  );
}
