/*
 * Picks the settings texts for the language in the store, and follows its changes.
 */
import { COPY, type Copy } from '@/i18n/copy';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector } from '@/state/hooks';

export const useSettingsTexts = (): Copy['settings'] => COPY[useAppSelector(selectDeviceLanguage)].settings;
