import { createAsyncThunk } from '@reduxjs/toolkit';

import type { PickedMedia } from '@/state/records/image';

import { getCloudflareImagePath, uploadImageCloudflare } from '../media/cloudflare';

/** Uploads the backdrop of the store to the image service, and resolves with the address that the form then saves. */
export const uploadBackdrop = createAsyncThunk('storefront/uploadBackdrop', async (media: PickedMedia) => {
  const { data } = await uploadImageCloudflare({ media });
  const path = getCloudflareImagePath(data.result.variants);
  if (!path) throw new Error('The backdrop has no public address');
  return path;
});
