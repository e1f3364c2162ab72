import { readAsStringAsync } from 'expo-file-system/legacy';
import { manipulateAsync } from 'expo-image-manipulator';
import ImageCropPicker from 'react-native-image-crop-picker';

import type { Crop } from './crop.types';
import { device } from './device';
import { files } from './files';
import { holdPresses } from './latePress';

/** The first three bytes of every JPEG, in Base64. */
const JPEG_START = '/9j/';

/**
 * Android's cropper shows every format that the phone knows, but can crop only some of them. So anything but a JPEG is
 * converted to one first: upright, in full size, and only the first frame of an animation.
 */
async function jpegOf(path: string): Promise<string> {
  // Items of the photo library can be copied, but not read directly.
  const copy = `${files.cachesDirectory}uncut`;
  await files.copy(path, copy);
  const beginning = await readAsStringAsync(copy, { encoding: 'base64', position: 0, length: 3 });
  await files.remove(copy);
  return beginning === JPEG_START ? path : (await manipulateAsync(path)).uri;
}

export const crop: Crop = async ({ path, texts, ...request }) => {
  const source = device.os === 'android' ? await jpegOf(path) : path;
  return ImageCropPicker.openCropper({
    ...request,
    path: source,
    mediaType: 'photo',
    cropperToolbarTitle: texts.title,
    cropperCancelText: texts.cancel,
    cropperChooseText: texts.done,
  })
    .catch((error) => {
      if (error?.code === 'E_PICKER_CANCELLED') return null;
      throw error;
    })
    .finally(() => {
      // The next press may still be meant for the cropper.
      holdPresses();
      if (source !== path) void files.remove(source);
    });
};
