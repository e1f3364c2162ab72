import { useRef, type CSSProperties, type KeyboardEvent, type MouseEvent, type PointerEvent } from 'react';

import type { PagerProps } from './pager.types';

/** A mouse that moves less than this, in pixels, clicks; otherwise it drags. */
const CLICK = 5;
/** How far a page has to be dragged before it turns, as a share of its width. */
const ENOUGH = 0.15;

const steps: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1 };

const look: CSSProperties = {
  display: 'flex',
  overflowX: 'auto',
  overflowY: 'hidden',
  overscrollBehaviorX: 'contain',
  scrollbarWidth: 'none',
  scrollSnapType: 'x mandatory',
  outlineOffset: -2,
};
const pageLook: CSSProperties = { flexShrink: 0, scrollSnapAlign: 'start', scrollSnapStop: 'always' };

/** Pages side by side, turned with a finger, a pulling mouse or the arrow keys; it starts at the first. */
export function Pager({ width, children, label, onPage }: PagerProps) {
  const pager = useRef<HTMLDivElement>(null);
  const shown = useRef(0);
  const pull = useRef<{ from: number; left: number; isClick: boolean }>(null);

  const turnTo = (page: number) => {
    const target = Math.min(Math.max(page, 0), children.length - 1);
    pager.current?.scrollTo({ left: target * width, behavior: 'smooth' });
  };

  const follow = ({ currentTarget }: { currentTarget: HTMLDivElement }) => {
    const place = currentTarget.scrollLeft / width;
    const page = Math.round(place);
    // Snapping is only switched on again when the page has arrived. Any sooner, the browser would jump.
    if (!pull.current && Math.abs(place - page) < 0.01) currentTarget.style.scrollSnapType = 'x mandatory';
    if (page === shown.current) return;
    shown.current = page;
    onPage(page);
  };

  const takeHold = ({ pointerType, button, clientX, currentTarget }: PointerEvent<HTMLDivElement>) => {
    if (pointerType !== 'mouse' || button !== 0) return;
    pull.current = { from: clientX, left: currentTarget.scrollLeft, isClick: true };
  };
  const drag = ({ clientX, pointerId, currentTarget }: PointerEvent<HTMLDivElement>) => {
    if (!pull.current) return;
    const { from, left, isClick } = pull.current;
    if (isClick && Math.abs(clientX - from) < CLICK) return;
    if (isClick) {
      pull.current.isClick = false;
      currentTarget.setPointerCapture(pointerId);
      currentTarget.style.scrollSnapType = 'none';
    }
    currentTarget.scrollLeft = left + from - clientX;
  };
  const letGo = ({ clientX, currentTarget }: PointerEvent<HTMLDivElement>) => {
    if (!pull.current) return;
    const { from, left, isClick } = pull.current;
    pull.current = null;
    if (isClick) return;
    const pulled = (from - clientX) / width;
    turnTo(Math.round(left / width) + (Math.abs(pulled) > ENOUGH ? Math.sign(pulled) : 0));
    follow({ currentTarget });
  };

  /** Ignores the click that browsers fire at the end of a drag. */
  const dropClick = (event: MouseEvent<HTMLDivElement>) => {
    if (event.currentTarget.style.scrollSnapType === 'none') event.stopPropagation();
  };
  const turnByKey = (event: KeyboardEvent) => {
    const step = steps[event.key];
    if (!step) return;
    event.preventDefault();
    turnTo(shown.current + step);
  };

  return (
    <div
      aria-label={label}
      onClickCapture={dropClick}
      onDragStart={(event) => event.preventDefault()}
      onKeyDown={turnByKey}
      onPointerCancel={letGo}
      onPointerDown={takeHold}
      onPointerMove={drag}
      onPointerUp={letGo}
      onScroll={follow}
      ref={pager}
      role="group"
      style={look}
      tabIndex={0}
    >
      {children.map((page, index) => (
        <div key={index} style={pageLook}>
          {page}
        </div>
      ))}
    </div>
  );
}
