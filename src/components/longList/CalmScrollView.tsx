import { startTransition } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

/**
 * The rows that come into reach are drawn in small steps, between which the list goes on moving. Otherwise each of them
 * would hold it up.
 */
export const CalmScrollView = ({ onScroll, ...props }: ScrollViewProps) => (
  <ScrollView {...props} onScroll={onScroll && ((event) => startTransition(() => onScroll(event)))} />
);
