/*
 * Takes a tap on the camera button through the permission check to the camera screen. The status
 * decides the way: a blocked permission brings up an alert, an open one is asked for, and only a
 * granted one leads on.
 */
import { NavigationService } from '@/navigation/NavigationService';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { checkPermissions } from './checkPermissions';
import { requestPermission } from './requestPermission';
import { sendPermissionEvent } from './sendPermissionEvent';
import { showPermissionAlert } from './showPermissionAlert';

interface CameraRequest {
  screen?: string;
  language?: string;
  /** The album that is open in the picker. */
  selectedAlbum?: string;
  type?: string;
}

/** Opens the camera, after asking for the permission where needed. */
export async function handleCameraPress({ screen, language, selectedAlbum, type }: CameraRequest): Promise<void> {
  void sendEvent({ event: EVENT_NAMES.media.tapCamera, data: { screen_name: screen } });

  let status = await checkPermissions('camera');
  if (status === 'blocked') showPermissionAlert('camera');
  if (status === 'denied' || status === 'unavailable') {
    // The answer replaces `status`, so a permission granted just now opens the camera with the
    // same tap.
    status = await requestPermission('camera');
    sendPermissionEvent(screen, 'camera', status);
  }
  // Unlike in the gallery, "limited" is not enough here.
  if (status !== 'granted') return;
  NavigationService.navigate({
    name: 'CameraImages',
    key: 'CameraImages',
    params: { entityType: type, screen, selectedAlbum, language },
  });
}
