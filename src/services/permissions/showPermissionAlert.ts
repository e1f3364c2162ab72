import { i18n } from '@/i18n/i18n';
import { dialogs } from '@/platform/dialogs';

import { openDeviceSettings } from './openDeviceSettings';

/** Explains a refusal that only the settings can change, and leads there. */
export function showPermissionAlert(kind: 'camera' | 'gallery'): void {
  const { t } = i18n;
  const [title, message] =
    kind === 'camera'
      ? [t('post.photos.cameraPermTitle'), t('post.photos.cameraPermSubTitle')]
      : [t('post.photos.galleryPermTitle'), t('post.photos.galleryPermSubTitle')];
  dialogs.alert(title, message, [
    { text: t('app.cancel'), style: 'cancel' },
    { text: t('app.settings'), onPress: () => openDeviceSettings() },
  ]);
}
