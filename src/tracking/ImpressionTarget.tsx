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

/** Records once for each visit to its screen that the user has seen what it wraps. */
export function ImpressionTarget({ children, ...impressed }: Props) {
  const dispatch = useAppDispatch();
  const view = useRef<WatchedView>(null);
  const isRecorded = useRef(false);

  const record = () => {
    if (isRecorded.current) return;
    isRecorded.current = true;
    dispatch(recordImpression(impressed));
  };
  const forget = () => {
    isRecorded.current = false;
  };

  useVisits(view, { focusDelay: 100, returnDelay: 0, onSeen: record, onBlur: forget, onAppStateChange: forget });

  return (
    <intersection.Observer
      margins={margins}
      onChange={({ isIntersecting }) => isIntersecting && record()}
      ref={view}
      scope={impressed.type}
      thresholds={thresholds}
    >
      {children}
    </intersection.Observer>
  );
}
