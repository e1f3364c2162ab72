import type { RootState } from '../types';

export const selectPushToken = (state: RootState): string | null => state.notification.token;
