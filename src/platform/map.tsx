/*
 * Shows pins on the phone's native map. Without a region, the map is fitted to the pins as soon as
 * it is both laid out and ready, in whichever order these two events come. The markers are drawn
 * only once the map is ready.
 */
import { useRef, useState } from 'react';
import MapView, { Callout, Marker } from 'react-native-maps';

import type { PinMapProps } from './map.types';
import { placedPins, withSurroundings } from './placedPins';

const noMargins = { top: 0, right: 0, bottom: 0, left: 0 };

/** A map with pins; a pressed pin shows its callout. */
export function PinMap({ pins, region, margins = noMargins, onPinPress, onCalloutPress, style }: PinMapProps) {
  const map = useRef<MapView>(null);
  // This is state because the markers depend on it, while `hasSize` is a ref, as nothing drawn
  // does.
  const [isReady, setIsReady] = useState(false);
  const hasSize = useRef(false);
  const placed = placedPins(pins);
  // The span covers the whole height and width: 0.02 shows 0.01 degrees on each side of the
  // centre.
  const initialRegion = region && {
    latitude: region.latitude,
    longitude: region.longitude,
    latitudeDelta: region.span,
    longitudeDelta: region.span,
  };

  // On Android, `fitToCoordinates` is ignored before the map is ready, and fails if the map has no size or there are no
  // pins.
  const showPins = () => {
    if (region || !hasSize.current || placed.length === 0) return;
    map.current?.fitToCoordinates(withSurroundings(placed), { edgePadding: margins, animated: false });
  };

  return (
    <MapView
      initialRegion={initialRegion}
      onLayout={() => {
        hasSize.current = true;
        // If the map is not ready yet, `onMapReady` does the fitting. Later changes of the layout
        // fit the pins again.
        if (isReady) showPins();
      }}
      onMapReady={() => {
        setIsReady(true);
        // The new state is visible only in the next render, so `showPins` does not check
        // `isReady`.
        showPins();
      }}
      ref={map}
      style={style}
      toolbarEnabled={false}
    >
      {isReady &&
        placed.map(({ id, latitude, longitude, colour = 'red', title, description, callout }) => (
          <Marker
            coordinate={{ latitude, longitude }}
            description={description}
            key={id}
            onPress={(event) => {
              event.stopPropagation();
              onPinPress?.(id);
            }}
            onSelect={(event) => event.stopPropagation()}
            pinColor={colour}
            title={title}
          >
            {callout !== undefined && (
              <Callout onPress={() => onCalloutPress?.(id)} tooltip>
                {callout}
              </Callout>
            )}
          </Marker>
        ))}
    </MapView>
  );
}
