import type { Translate } from '@/i18n/i18n';
import { device } from '@/platform/device';

/** What the phone's own gallery calls the album with everything in it. */
export const wholeLibraryTitle = (t: Translate): string =>
  device.os === 'ios' ? t('app.recents') : t('app.allPhotos');

/** Whether this is the translated name of the whole library, rather than the title of an album. */
export const isWholeLibrary = (album: string, t: Translate): boolean =>
  [t('app.recents'), t('app.allPhotos'), t('app.allMedia')].includes(album);
