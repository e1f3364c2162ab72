import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector } from '@/state/hooks';
import type { RootState } from '@/state/types';

import { COPY, type Copy } from './copy';

export const selectTexts = (state: RootState): Copy => COPY[selectDeviceLanguage(state)];

/** The whole table of the app's language, for lists and groups of texts. */
export const useTexts = (): Copy => useAppSelector(selectTexts);
