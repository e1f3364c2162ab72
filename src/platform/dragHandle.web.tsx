/*
 * Follows one pointer from press to release and reports its height in the window. `activePointer`
 * is set on press and cleared on the first ending event, and decides which events count.
 */
import { type CSSProperties, type PointerEvent, useRef } from 'react';

import type { DragHandle as DragHandleType } from './dragHandle.types';

/**
 * Without `touchAction: 'none'`, the browser would scroll on a finger's move and cancel the
 * pointer.
 */
const handleStyle: CSSProperties = { display: 'flex', touchAction: 'none', userSelect: 'none', cursor: 'grab' };

const MAIN_BUTTON = 0;

export const DragHandle: DragHandleType = ({ onDragStart, onDragMove, onDragEnd, children }) => {
  /** The id of the pointer that drags; further fingers on the same handle are ignored. */
  const activePointer = useRef<number>(null);

  const startDrag = ({ button, pointerId, clientY, currentTarget }: PointerEvent) => {
    if (button !== MAIN_BUTTON || activePointer.current !== null) return;
    activePointer.current = pointerId;
    // Keeps the moves coming to this element when the pointer leaves it.
    currentTarget.setPointerCapture(pointerId);
    onDragStart(clientY);
  };
  const endDrag = ({ pointerId }: PointerEvent) => {
    // A release is followed by the loss of capture; the id is already cleared then, so `onDragEnd`
    // runs once per drag.
    if (pointerId !== activePointer.current) return;
    activePointer.current = null;
    onDragEnd();
  };
  return (
    <div
      onLostPointerCapture={endDrag}
      onPointerCancel={endDrag}
      onPointerDown={startDrag}
      onPointerMove={({ pointerId, clientY }) => {
        if (pointerId === activePointer.current) onDragMove(clientY);
      }}
      onPointerUp={endDrag}
      style={handleStyle}
    >
      {children}
    </div>
  );
};
