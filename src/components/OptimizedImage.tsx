import { useState } from 'react';
import { PixelRatio, StyleSheet } from 'react-native';

import { getOptimizedImagePath } from '@/app/utils/imagePaths';
import { Image } from '@/platform/image';
import type { ImageProps } from '@/platform/image.types';
import { startLoggingImage, stopLoggingImage } from '@/tracking/monitoring';

interface Props extends Omit<ImageProps, 'source' | 'contentFit' | 'resizeMode' | 'onLayout'> {
  /** The picture's address, as its record has it. */
  path?: string | null;
  resizeMode?: 'cover' | 'contain';
}

/** The HTTP status that monitoring gets for every failure, since the image view does not tell the real one. */
const FAILURE_STATUS = 500;

/** Loads a picture in the size in which it is drawn. Its style needs a width. A width in percent is measured first. */
export function OptimizedImage({ path, resizeMode = 'cover', onLoad, ...props }: Props) {
  const { width: styleWidth } = StyleSheet.flatten(props.style) ?? {};
  const [measuredWidth, setMeasuredWidth] = useState(0);
  const hasFixedWidth = typeof styleWidth === 'number';
  const width = hasFixedWidth ? styleWidth : measuredWidth;
  const pixels = PixelRatio.getPixelSizeForLayoutSize(width);
  const address = pixels > 0 ? getOptimizedImagePath(path, pixels) : '';

  return (
    <Image
      accessibilityLabel="optimized image"
      onError={() => stopLoggingImage(address, undefined, FAILURE_STATUS)}
      onLoad={(picture) => {
        stopLoggingImage(address);
        onLoad?.(picture);
      }}
      onLoadStart={() => startLoggingImage(address, String(pixels))}
      {...props}
      contentFit={resizeMode}
      onLayout={hasFixedWidth ? undefined : ({ nativeEvent }) => setMeasuredWidth(nativeEvent.layout.width)}
      source={address || null}
    />
  );
}
