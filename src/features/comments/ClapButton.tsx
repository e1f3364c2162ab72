import { COLORS } from '@/app/constants/colors';
import { AnimatedButton } from '@/components/AnimatedButton';
import { ClapIcon } from '@/components/icons/ClapIcon';
import { toggleState } from '@/components/toggleState';
import { useAppSelector } from '@/state/hooks';
import type { CommentRecord } from '@/state/records/review';
import { selectViewerId } from '@/state/users/selectors';

interface Props {
  comment: CommentRecord;
  size: number;
  onPress: () => void;
}

/** Shows whether the viewer has clapped a comment. */
export function ClapButton({ comment: { likes }, size, onPress }: Props) {
  const isLiked = useAppSelector((state) => Boolean(likes?.includes(selectViewerId(state) ?? '')));
  // Makes the touch target 44 points large. The negative margins take that space back from the layout.
  const padding = (44 - size) / 2;
  return (
    <AnimatedButton
      {...toggleState(isLiked)}
      accessibilityLabel="likeIcon"
      onPress={onPress}
      style={{ padding, marginHorizontal: -padding, marginVertical: -12 }}
    >
      <ClapIcon color={isLiked ? COLORS.tangerine.p100 : COLORS.white} height={size} width={size} />
    </AnimatedButton>
  );
}
