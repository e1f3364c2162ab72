import { useState } from 'react';
import { PixelRatio } from 'react-native';

import { getOptimizedImagePath } from '@/app/utils/imagePaths';
import { Image, type ImageProps } from '@/platform/image';
import { startLoggingImage, stopLoggingImage } from '@/tracking/monitoring';

interface Props extends Omit<ImageProps, 'source' | 'contentFit' | 'resizeMode' | 'onLayout'> {
  /** The picture's address, as its record has it. */
  path?: string | null;
  resizeMode?: 'cover' | 'contain';
}

/** The image view does not tell why a picture did not come; this counts as a failure. */
const FAILED = 500;

/** Loads a picture in the size in which it is drawn. Its style has to give it a width. */
export function OptimizedImage({ path, resizeMode = 'cover', ...props }: Props) {
  const [width, setWidth] = useState(0);
  const pixels = PixelRatio.getPixelSizeForLayoutSize(width);
  const address = pixels > 0 ? getOptimizedImagePath(path, pixels) : '';

  return (
    <Image
      accessibilityLabel="optimized image"
      onError={() => stopLoggingImage(address, undefined, FAILED)}
      onLoad={() => stopLoggingImage(address)}
      onLoadStart={() => startLoggingImage(address, String(pixels))}
      {...props}
      contentFit={resizeMode}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      source={address || null}
    />
  );
}
