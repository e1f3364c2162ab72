import type { ComponentType, ReactNode } from 'react';

export interface DragHandleProps {
  /** `y` is the position of the finger in the window. */
  onDragStart: (y: number) => void;
  onDragMove: (y: number) => void;
  /** Also called when the system cancels the touch. */
  onDragEnd: () => void;
  children: ReactNode;
}

/** A handle for dragging something up or down with a finger or a mouse. The list below does not scroll meanwhile. */
export type DragHandle = ComponentType<DragHandleProps>;
