import type { AxiosProgressEvent, AxiosResponse, CancelToken } from 'axios';

import { http, outsideHttp } from '@/api/http';
import { currentSession } from '@/api/session/session';
import { config } from '@/app/config';
import { files } from '@/platform/files';

interface ImageUpload {
  media: { path?: string; type?: string; filename?: string };
  onUploadProgress?: (event: AxiosProgressEvent) => void;
  cancelToken?: CancelToken;
}

interface UploadedToCloudflare {
  result: { id: string; variants: string[] };
}

const multipart = { 'Content-Type': 'multipart/form-data' };

/** Sends one photo to the image service, at an address that the API hands out for this one time. */
export async function uploadImageCloudflare({
  media,
  onUploadProgress,
  cancelToken,
}: ImageUpload): Promise<AxiosResponse<UploadedToCloudflare>> {
  const { signal } = currentSession();
  const form = new FormData();
  const { path = '', type = 'image/jpeg', filename } = media;
  form.append('file', await files.filePart({ path, type, name: filename || 'cameraPhoto' }));

  const { data } = await http.post<{ uploadURL: string }>(config.api.v2.images.upload);
  return outsideHttp.post(data.uploadURL, form, { headers: multipart, onUploadProgress, cancelToken, signal });
}

/** The address under which the photo is shown; undefined if the service returns no public one. */
export const getCloudflareImagePath = (variants: string[]): string | undefined =>
  variants.length > 1 ? variants.find((address) => address.includes('public')) : variants[0];
