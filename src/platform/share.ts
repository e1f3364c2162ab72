/*
 * Awaits React Native's share sheet and discards what it reports.
 */
import { Share as ShareSheet } from 'react-native';

import type { Share } from './share.types';

export const share: Share = async (content, options) => {
  await ShareSheet.share(content, options);
};
