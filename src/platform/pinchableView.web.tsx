import type { TouchEvent as ReactTouchEvent } from 'react';

import { isPair, pairOf, pinchTransform } from './pinch';
import type { PinchableProps } from './pinchableView.types';

/** Follows the two fingers until one of them lifts. */
function pinch({ touches, currentTarget: picture }: ReactTouchEvent<HTMLElement>) {
  if (!isPair(touches)) return;
  const from = pairOf(Array.from(touches));
  const { left, top, width, height } = picture.getBoundingClientRect();
  const centre = { x: left + window.scrollX + width / 2, y: top + window.scrollY + height / 2 };

  const follow = (event: TouchEvent) => {
    if (!isPair(event.touches)) return;
    // Otherwise the browser zooms or scrolls the whole page.
    event.preventDefault();
    const { x, y, scale } = pinchTransform(from, pairOf(Array.from(event.touches)), centre);
    picture.style.transition = 'none';
    picture.style.transform = `translate(${x}px, ${y}px) scale(${scale})`;
  };
  const ended = new AbortController();
  const end = () => {
    ended.abort();
    picture.style.transition = 'transform 200ms';
    picture.style.transform = '';
  };
  picture.addEventListener('touchmove', follow, { passive: false, signal: ended.signal });
  picture.addEventListener('touchend', end, { signal: ended.signal });
  picture.addEventListener('touchcancel', end, { signal: ended.signal });
}

/** Two fingers can enlarge the picture inside, until one of them lifts. */
export const PinchableView = ({ children }: PinchableProps) => <div onTouchStart={pinch}>{children}</div>;
