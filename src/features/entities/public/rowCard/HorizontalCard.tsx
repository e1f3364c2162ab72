import { memo } from 'react';

import { getEntry } from '@/state/getEntry';
import { screens } from '@/tracking/vocabulary';

import { RenderInfo, type RowItem } from './RenderInfo';
import { RowFrame } from './RowFrame';
import type { RowContext } from './rowTap';

type Props = RowItem &
  RowContext & {
    /** The tab of the explore screen that shows the row. */
    category?: string;
  };

/** One record of any kind as a row of a list. */
export const HorizontalCard = memo(function HorizontalCard({ category = '', ...row }: Props) {
  const impressionScreen = row.screen === 'explore' ? getEntry(screens.exploreContainer, category) : row.screen;
  return (
    <RowFrame>
      <RenderInfo {...row} impressionScreen={impressionScreen} />
    </RowFrame>
  );
});
