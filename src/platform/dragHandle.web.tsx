import { type CSSProperties, type PointerEvent, useRef } from 'react';

import type { DragHandle as DragHandleType } from './dragHandle.types';

const look: CSSProperties = { display: 'flex', touchAction: 'none', userSelect: 'none', cursor: 'grab' };

const MAIN_BUTTON = 0;

export const DragHandle: DragHandleType = ({ onDragStart, onDragMove, onDragEnd, children }) => {
  /** The pointer that drags; further fingers on the same handle are ignored. */
  const pointer = useRef<number>(null);

  const take = ({ button, pointerId, clientY, currentTarget }: PointerEvent) => {
    if (button !== MAIN_BUTTON || pointer.current !== null) return;
    pointer.current = pointerId;
    currentTarget.setPointerCapture(pointerId);
    onDragStart(clientY);
  };
  const letGo = ({ pointerId }: PointerEvent) => {
    if (pointerId !== pointer.current) return;
    pointer.current = null;
    onDragEnd();
  };
  return (
    <div
      onLostPointerCapture={letGo}
      onPointerCancel={letGo}
      onPointerDown={take}
      onPointerMove={({ pointerId, clientY }) => {
        if (pointerId === pointer.current) onDragMove(clientY);
      }}
      onPointerUp={letGo}
      style={look}
    >
      {children}
    </div>
  );
};
