import { useEffect, useImperativeHandle, useState } from 'react';
import { Dimensions, StatusBar, View } from 'react-native';

import type { Intersection, ObserverProps, Rectangle } from './intersection.types';

type MeasureView = (view: View, scope: string) => Promise<Rectangle>;
type WatcherSettings = Pick<ObserverProps, 'scope' | 'thresholds' | 'margins' | 'onChange'>;

const emptyRectangle: Rectangle = { top: 0, left: 0, width: 0, height: 0 };

const overlap = (start: number, end: number, from: number, to: number) =>
  Math.max(0, Math.min(end, to) - Math.max(start, from));

/** How much of a rectangle is inside the window, from 0 to 1. */
function visibleShare({ top, left, width, height }: Rectangle, margins: WatcherSettings['margins']): number {
  if (!width || !height) return 0;
  const screen = Dimensions.get('window');
  const visibleHeight = overlap(top, top + height, margins.top, screen.height - margins.bottom);
  const visibleWidth = overlap(left, left + width, margins.left, screen.width - margins.right);
  return (visibleHeight * visibleWidth) / (height * width);
}

/** Android places a view that it does not show yet at the very top, above the status bar. */
const isNotShownYet = ({ top }: Rectangle) => Boolean(StatusBar.currentHeight) && top === -StatusBar.currentHeight!;

function createWatcher(settings: WatcherSettings, measureView: MeasureView) {
  let view: View | null = null;
  /** The number of thresholds that the visible share has reached. */
  let reachedCount = 0;

  const measure = async () => (view ? measureView(view, settings.scope) : emptyRectangle);

  return {
    attach: (next: View | null) => {
      view = next;
    },
    update: (next: WatcherSettings) => {
      settings = next;
    },
    measure,
    async check() {
      const boundingClientRect = await measure();
      if (isNotShownYet(boundingClientRect)) return;
      const share = visibleShare(boundingClientRect, settings.margins);
      const nextCount = settings.thresholds.filter((threshold) => share >= threshold).length;
      if (!view || nextCount === reachedCount) return;
      reachedCount = nextCount;
      settings.onChange({ isIntersecting: reachedCount > 0, boundingClientRect });
    },
  };
}

type Watcher = ReturnType<typeof createWatcher>;

/** Creates the observer, given the platform's way to measure a view. */
export function createIntersection(measureView: MeasureView): Intersection {
  /** By scope: the watchers of a scope, such as those of one list, check their views together. */
  const watchers = new Map<string, Set<Watcher>>();
  const scheduledScopes = new Set<string>();

  const watch = (scope: string, watcher: Watcher) => {
    const others = watchers.get(scope) ?? new Set();
    watchers.set(scope, others.add(watcher));
    return () => void others.delete(watcher);
  };

  function Observer({ children, ref, scope, thresholds, margins, onChange }: ObserverProps) {
    const [watcher] = useState(() => createWatcher({ scope, thresholds, margins, onChange }, measureView));

    useImperativeHandle(ref, () => ({ measure: watcher.measure }), [watcher]);
    useEffect(() => watcher.update({ scope, thresholds, margins, onChange }));
    useEffect(() => watch(scope, watcher), [scope, watcher]);

    return (
      // Without `collapsable={false}`, Android drops views that draw nothing, and there is nothing to measure.
      <View collapsable={false} onLayout={() => void watcher.check()} ref={watcher.attach}>
        {children}
      </View>
    );
  }

  return {
    Observer,
    recheck(scope) {
      if (scheduledScopes.has(scope)) return;
      scheduledScopes.add(scope);
      // Scroll events come faster than frames; one check per frame is enough.
      requestAnimationFrame(() => {
        scheduledScopes.delete(scope);
        for (const watcher of watchers.get(scope) ?? []) void watcher.check();
      });
    },
  };
}
