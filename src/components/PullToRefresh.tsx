import type { ComponentProps } from 'react';

import { resendSlowReads } from '@/api/silence';
import { COLORS } from '@/app/constants/colors';
import { RefreshControl } from '@/platform/refreshControl';

type Props = Omit<ComponentProps<typeof RefreshControl>, 'color'>;

/** Pull to refresh. It also repeats requests that have had no answer yet. */
export const PullToRefresh = ({ onRefresh, ...props }: Props) => (
  <RefreshControl
    {...props}
    color={COLORS.tangerine.p100}
    onRefresh={() => {
      resendSlowReads();
      onRefresh();
    }}
  />
);
