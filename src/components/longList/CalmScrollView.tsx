import { startTransition } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

/**
 * A scroll view that keeps moving smoothly while new rows are drawn: as its events are handled in a transition, React
 * draws the rows in small steps.
 */
export const CalmScrollView = ({ onScroll, ...props }: ScrollViewProps) => (
  <ScrollView {...props} onScroll={onScroll && ((event) => startTransition(() => onScroll(event)))} />
);
