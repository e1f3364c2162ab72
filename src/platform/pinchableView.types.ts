/*
 * The props that the phone and browser versions of the view share.
 */
import type { ReactNode } from 'react';

export interface PinchableProps {
  /** One picture. */
  children: ReactNode;
}
