/*
 * Starts an impact without waiting for it, and ignores a rejection, so callers need no error
 * handling.
 */
import { impactAsync, ImpactFeedbackStyle } from 'expo-haptics';

import type { Haptics } from './haptics.types';

const styles = { light: ImpactFeedbackStyle.Light, medium: ImpactFeedbackStyle.Medium };

export const haptics: Haptics = (strength) => void impactAsync(styles[strength]).catch(() => {});
