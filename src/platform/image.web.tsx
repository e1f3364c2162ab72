import { Image as ExpoImage, type ImageProps } from 'expo-image';
import { useEffect, useEffectEvent } from 'react';

export type { ImageProps };

/** In a browser the library does not tell that a load begins. */
export function Image({ onLoadStart, ...props }: ImageProps) {
  const begin = useEffectEvent(() => onLoadStart?.());
  const { source } = props;
  useEffect(() => {
    if (source) begin();
  }, [source]);
  return <ExpoImage {...props} />;
}
