import { useRef, type ReactNode } from 'react';

import { intersection } from '@/platform/intersection';
import type { WatchedView } from '@/platform/intersection.types';
import { useAppDispatch } from '@/state/hooks';

import { recordImpression, type Impressed } from './impressions';
import { useVisits } from './useVisits';

const thresholds = [0.5];
/** The tab bar covers the bottom of the window. */
const margins = { top: 0, right: 0, bottom: 48, left: 0 };

type Props = Impressed & { children: ReactNode };

/** Records an impression of its children, once for each visit to the screen. */
export function ImpressionTarget({ children, ...impressed }: Props) {
  const dispatch = useAppDispatch();
  const view = useRef<WatchedView>(null);
  /** What was recorded last: a recycled row shows one record after the other. */
  const recorded = useRef<string>(null);

  const record = () => {
    const { itemId, nestedEntitiesInfo } = impressed;
    const shown = JSON.stringify([itemId, nestedEntitiesInfo]);
    if (recorded.current === shown) return;
    recorded.current = shown;
    dispatch(recordImpression(impressed));
  };
  const forget = () => {
    recorded.current = null;
  };

  const isVisited = useVisits(view, {
    focusDelay: 100,
    returnDelay: 0,
    onSeen: record,
    onBlur: forget,
    onAppStateChange: forget,
  });

  return (
    <intersection.Observer
      margins={margins}
      onChange={({ isIntersecting }) => isIntersecting && isVisited() && record()}
      ref={view}
      scope={impressed.type}
      thresholds={thresholds}
    >
      {children}
    </intersection.Observer>
  );
}
