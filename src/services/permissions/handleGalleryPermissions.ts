import { NavigationService } from '@/navigation/NavigationService';
import { device } from '@/platform/device';
import type { PermissionStatus } from '@/platform/permissions.types';

import { checkPermissions, type StatusPair } from './checkPermissions';
import { requestPermission } from './requestPermission';
import { sendPermissionEvent } from './sendPermissionEvent';
import { showPermissionAlert } from './showPermissionAlert';

export interface GalleryRequest {
  /** The analytics name of the screen that asks. */
  screen?: string;
  /** What the photos are for: "post", "edit", "general", "sales", "avatar" or "storeFrontBackdrop". */
  type: string;
  /** The screen that follows the picker. */
  nextScreen?: string;
}

/** Since this version, Android has separate permissions for photos and videos. */
const ANDROID_WITH_MEDIA_PERMISSIONS = 13;

const givesAccess = (status: PermissionStatus) => status === 'granted' || status === 'limited';

const openPicker = ({ type, screen, nextScreen }: GalleryRequest) =>
  NavigationService.navigate({ name: 'AddPhotos', key: 'AddPhotos', params: { entityType: type, screen, nextScreen } });

async function requestWithEvent(screen: string | undefined, name: string): Promise<PermissionStatus> {
  const answer = await requestPermission(name);
  sendPermissionEvent(screen, name, answer);
  return answer;
}

export async function handleIOSGalleryPermission(request: GalleryRequest): Promise<void> {
  const status = await checkPermissions('gallery');
  const answer = status === 'denied' ? await requestWithEvent(request.screen, 'gallery') : status;
  if (answer === 'blocked') showPermissionAlert('gallery');
  else if (givesAccess(answer)) openPicker(request);
}

async function askForMedia(): Promise<StatusPair> {
  return [await requestPermission('mediaImagesRead'), await requestPermission('mediaVideoRead')];
}

async function askForStorage(screen?: string): Promise<StatusPair> {
  return [await requestWithEvent(screen, 'storageRead'), await requestWithEvent(screen, 'storageWrite')];
}

export async function handleAndroidGalleryPermission(request: GalleryRequest): Promise<void> {
  const hasMediaPermissions = device.osMajorVersion >= ANDROID_WITH_MEDIA_PERMISSIONS;
  const before = await checkPermissions(hasMediaPermissions ? 'mediaImageVideo' : 'storageRW');
  const isAsked = before.includes('denied');
  const ask = () => (hasMediaPermissions ? askForMedia() : askForStorage(request.screen));
  const statuses = isAsked ? await ask() : before;

  // Either photos or videos are enough. On older versions, the app needs to read and to write files.
  const canOpen = hasMediaPermissions ? statuses.some(givesAccess) : statuses.every(givesAccess);
  // The alert follows a refusal at once, but later on it only comes if the picker cannot open.
  if (statuses.includes('blocked') && (isAsked || !canOpen)) showPermissionAlert('gallery');
  if (canOpen) openPicker(request);
}

/** For every button that adds photos: asks for the permission where needed, and opens the picker. */
export function handleGalleryPermissions(request: GalleryRequest): void {
  const handle = device.os === 'ios' ? handleIOSGalleryPermission : handleAndroidGalleryPermission;
  handle(request).catch(() => {
    // If the system does not even answer, it has no photos to pick.
  });
}
