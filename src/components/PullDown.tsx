import type { ComponentProps } from 'react';

import { askAnew } from '@/api/silence';
import { COLORS } from '@/app/constants/colors';
import { RefreshControl } from '@/platform/refreshControl';

type Props = Omit<ComponentProps<typeof RefreshControl>, 'color'>;

/** For lists that are begun anew by pulling them down; what they wait for already is asked for once more. */
export const PullDown = ({ onRefresh, ...props }: Props) => (
  <RefreshControl
    {...props}
    color={COLORS.tangerine.p100}
    onRefresh={() => {
      askAnew();
      onRefresh();
    }}
  />
);
