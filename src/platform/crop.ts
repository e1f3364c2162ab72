import ImageCropPicker from 'react-native-image-crop-picker';

import type { Crop } from './crop.types';
import { pictureChanged } from './latePress';

export const crop: Crop = ({ texts, ...request }) =>
  ImageCropPicker.openCropper({
    ...request,
    mediaType: 'photo',
    cropperToolbarTitle: texts.title,
    cropperCancelText: texts.cancel,
    cropperChooseText: texts.done,
  })
    .catch((error) => {
      if (error?.code === 'E_PICKER_CANCELLED') return null;
      throw error;
    })
    .finally(() => pictureChanged(Infinity));
