import type { ComponentProps } from 'react';

import { askAnew } from '@/api/silence';
import { COLORS } from '@/app/constants/colors';
import { RefreshControl } from '@/platform/refreshControl';

type Props = Omit<ComponentProps<typeof RefreshControl>, 'color'>;

/** Pull to refresh, which also repeats requests that have had no answer yet. */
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
