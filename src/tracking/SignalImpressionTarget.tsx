import { useRef, type ReactNode } from 'react';

import { intersection } from '@/platform/intersection';
import type { WatchedView } from '@/platform/intersection.types';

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
  /** `index`: the place in the list. */
  payload?: { index?: number };
}

/** Measures how long the user has in view what it wraps, and signals it at the end of each view. */
export function SignalImpressionTarget({ children, entityType, entityId, screen, payload }: Props) {
  const view = useRef<WatchedView>(null);
  const startedAt = useRef<number>(undefined);

  const start = () => {
    startedAt.current = Date.now();
  };
  const end = () => {
    if (startedAt.current === undefined) return;
    const duration = Date.now() - startedAt.current;
    startedAt.current = undefined;
    const place = payload?.index === undefined ? {} : { index: payload.index };
    processSignal(SignalType.impression, { screen, entityType, entityId, duration, ...place });
  };

  /** Neither the time before the user left the app nor the time away counts. */
  const restart = () => {
    if (startedAt.current !== undefined) start();
  };

  useVisits(view, { focusDelay: 200, returnDelay: 200, onSeen: start, onBlur: end, onAppStateChange: restart });

  return (
    <intersection.Observer
      margins={margins}
      onChange={({ isIntersecting }) => {
        if (!isIntersecting) end();
        else if (startedAt.current === undefined) start();
      }}
      ref={view}
      scope={entityType}
      thresholds={thresholds}
    >
      {children}
    </intersection.Observer>
  );
}
