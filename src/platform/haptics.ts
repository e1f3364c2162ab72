import { impactAsync, ImpactFeedbackStyle } from 'expo-haptics';

import type { Haptics } from './haptics.types';

const styles = { light: ImpactFeedbackStyle.Light, medium: ImpactFeedbackStyle.Medium };

export const haptics: Haptics = (knock) => void impactAsync(styles[knock]).catch(() => {});
