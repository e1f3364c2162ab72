import { startTransition } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

/**
 * Handles scrolling in a transition: React renders the rows that come into reach in small steps, and the list keeps
 * moving meanwhile.
 */
export const CalmScrollView = ({ onScroll, ...props }: ScrollViewProps) => (
  <ScrollView {...props} onScroll={onScroll && ((event) => startTransition(() => onScroll(event)))} />
);
