import { useRef, type CSSProperties, type KeyboardEvent, type MouseEvent, type PointerEvent } from 'react';

import type { PagerProps } from './pager.types';

/** A mouse that moves less than this, in pixels, clicks; otherwise it drags. */
const MAX_CLICK_DISTANCE = 5;
/** How far a page has to be dragged before it turns, as a share of its width. */
const MIN_DRAG = 0.15;

const steps: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1 };

const pagerStyle: CSSProperties = {
  display: 'flex',
  overflowX: 'auto',
  overflowY: 'hidden',
  overscrollBehaviorX: 'contain',
  scrollbarWidth: 'none',
  scrollSnapType: 'x mandatory',
  outlineOffset: -2,
};
const pageStyle: CSSProperties = { flexShrink: 0, scrollSnapAlign: 'start', scrollSnapStop: 'always' };

/** Pages side by side, turned with a finger, the mouse or the arrow keys; it starts at the first. */
export function Pager({ width, children, label, onPage }: PagerProps) {
  const pager = useRef<HTMLDivElement>(null);
  const shownPage = useRef(0);
  const mouseDrag = useRef<{ startX: number; startScroll: number; isClick: boolean }>(null);

  const turnTo = (page: number) => {
    const target = Math.min(Math.max(page, 0), children.length - 1);
    pager.current?.scrollTo({ left: target * width, behavior: 'smooth' });
  };

  const handleScroll = ({ currentTarget }: { currentTarget: HTMLDivElement }) => {
    const position = currentTarget.scrollLeft / width;
    const page = Math.round(position);
    // Snapping is only switched on again when the page has arrived. Any sooner, the browser would jump.
    if (!mouseDrag.current && Math.abs(position - page) < 0.01) currentTarget.style.scrollSnapType = 'x mandatory';
    if (page === shownPage.current) return;
    shownPage.current = page;
    onPage(page);
  };

  const startDrag = ({ pointerType, button, clientX, currentTarget }: PointerEvent<HTMLDivElement>) => {
    if (pointerType !== 'mouse' || button !== 0) return;
    mouseDrag.current = { startX: clientX, startScroll: currentTarget.scrollLeft, isClick: true };
  };
  const moveDrag = ({ clientX, pointerId, currentTarget }: PointerEvent<HTMLDivElement>) => {
    if (!mouseDrag.current) return;
    const { startX, startScroll, isClick } = mouseDrag.current;
    if (isClick && Math.abs(clientX - startX) < MAX_CLICK_DISTANCE) return;
    if (isClick) {
      mouseDrag.current.isClick = false;
      currentTarget.setPointerCapture(pointerId);
      currentTarget.style.scrollSnapType = 'none';
    }
    currentTarget.scrollLeft = startScroll + startX - clientX;
  };
  const endDrag = ({ clientX, currentTarget }: PointerEvent<HTMLDivElement>) => {
    if (!mouseDrag.current) return;
    const { startX, startScroll, isClick } = mouseDrag.current;
    mouseDrag.current = null;
    if (isClick) return;
    const dragged = (startX - clientX) / width;
    const step = Math.abs(dragged) > MIN_DRAG ? Math.sign(dragged) : 0;
    turnTo(Math.round(startScroll / width) + step);
    // If the page is in its position already, no scroll event follows.
    handleScroll({ currentTarget });
  };

  /** Ignores the click that browsers fire at the end of a drag. Snapping is still off at that moment. */
  const dropClick = (event: MouseEvent<HTMLDivElement>) => {
    if (event.currentTarget.style.scrollSnapType === 'none') event.stopPropagation();
  };
  const turnByKey = (event: KeyboardEvent) => {
    const step = steps[event.key];
    if (!step) return;
    event.preventDefault();
    turnTo(shownPage.current + step);
  };

  return (
    <div
      aria-label={label}
      onClickCapture={dropClick}
      onDragStart={(event) => event.preventDefault()}
      onKeyDown={turnByKey}
      onPointerCancel={endDrag}
      onPointerDown={startDrag}
      onPointerMove={moveDrag}
      onPointerUp={endDrag}
      onScroll={handleScroll}
      ref={pager}
      role="group"
      style={pagerStyle}
      tabIndex={0}
    >
      {children.map((page, index) => (
        <div key={index} style={pageStyle}>
          {page}
        </div>
      ))}
    </div>
  );
}
