import { useEffect, useEffectEvent, type CSSProperties } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ImageProps } from './image.types';

const fillingStyle: CSSProperties = { position: 'absolute', width: '100%', height: '100%' };

/** Replaces `expo-image`, which draws each picture several times over in browsers: too much for long lists. */
export function Image({
  source,
  contentFit = 'cover',
  style,
  accessibilityLabel,
  testID,
  onLayout,
  onLoadStart,
  onLoad,
  onError,
}: ImageProps) {
  const reportStart = useEffectEvent(() => onLoadStart?.());
  useEffect(() => {
    if (source) reportStart();
  }, [source]);
  return (
    <View
      accessibilityLabel={accessibilityLabel}
      accessibilityRole={accessibilityLabel ? 'image' : undefined}
      onLayout={onLayout}
      style={[styles.frame, style]}
      testID={testID}
    >
      {source && (
        <img
          alt=""
          draggable={false}
          // Without a key, the old picture would stay until the next one has loaded.
          key={source}
          onError={({ currentTarget }) => {
            // Otherwise the browser shows its own icon for a broken picture.
            currentTarget.hidden = true;
            onError?.();
          }}
          onLoad={({ currentTarget: { naturalWidth: width, naturalHeight: height } }) =>
            onLoad?.({ source: { width, height } })
          }
          src={source}
          style={{ ...fillingStyle, objectFit: contentFit }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
