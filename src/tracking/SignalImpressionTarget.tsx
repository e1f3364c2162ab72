import { useRef, type ReactNode } from 'react';

import { intersection } from '@/platform/intersection';
import type { WatchedView } from '@/platform/intersection.types';
import { now } from '@/platform/now';

import type { ImpressionType } from './impressions';
import { processSignal, SignalType } from './signals';
import { useVisits } from './useVisits';

const thresholds = [0.5];
/** The header and the tab bar cover the edges of the window. */
const margins = { top: 48, right: 0, bottom: 48, left: 0 };

interface Props {
  children: ReactNode;
  entityType: ImpressionType;
  entityId: string;
  /** The analytics name of the screen. */
  screen: string;
  /** `index`: the position in the list. */
  payload?: { index?: number };
}

/** Measures how long its children are in view, and sends a signal at the end of each view. */
export function SignalImpressionTarget({ children, entityType, entityId, screen, payload }: Props) {
  const view = useRef<WatchedView>(null);
  /** What came into view, and when. In a recycled row, it may be another record by the time the view ends. */
  const started = useRef<{ at: number; seen: object }>(null);

  const start = () => {
    const position = payload?.index === undefined ? {} : { index: payload.index };
    started.current = { at: now(), seen: { screen, entityType, entityId, ...position } };
  };
  const end = () => {
    if (!started.current) return;
    const { at, seen } = started.current;
    started.current = null;
    processSignal(SignalType.impression, { ...seen, duration: now() - at });
  };

  /** Neither the time before the user left the app nor the time away counts. */
  const restart = () => {
    if (started.current) start();
  };

  const isVisited = useVisits(view, {
    focusDelay: 200,
    returnDelay: 200,
    onSeen: start,
    onBlur: end,
    onAppStateChange: restart,
  });

  return (
    <intersection.Observer
      margins={margins}
      onChange={({ isIntersecting }) => {
        if (!isIntersecting) end();
        else if (!started.current && isVisited()) start();
      }}
      ref={view}
      scope={entityType}
      thresholds={thresholds}
    >
      {children}
    </intersection.Observer>
  );
}
