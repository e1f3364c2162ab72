import type { ComponentType, ReactNode } from 'react';

export interface DragHandleProps {
  /** All of them are told the height of the finger in the window. */
  onDragStart: (y: number) => void;
  onDragMove: (y: number) => void;
  /** Also when the system takes the finger away. */
  onDragEnd: () => void;
  children: ReactNode;
}

/** What a finger or a mouse takes hold of to pull something up or down. What lies below does not scroll meanwhile. */
export type DragHandle = ComponentType<DragHandleProps>;
