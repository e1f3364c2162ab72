/*
 * Draws the map in the browser as a still picture with pressable pins on top. The corners of the
 * region, or else the pins with their surroundings, are turned into one section of the map. The
 * picture, the pins and the callout are all placed by this section and the measured size, so they
 * must share both to stay aligned. Pressing a pin remembers its id, which opens its callout.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { useState } from 'react';
import { Image, Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';

import type { PinMapProps } from './map.types';
import { positionIn, sectionAround, type MapSection } from './mercator';
import { placedPins, withSurroundings, type PlacedPin } from './placedPins';
import { sandboxOrigin } from './sandboxAddress';

/**
 * The tip, which marks the place, is the middle of the lower edge.
 */
const PIN = { width: 28, height: 40 };
/**
 * The gap between a callout and the map's edges, and between a callout and its pin.
 */
const EDGE = 4;
const noMargins = { top: 0, right: 0, bottom: 0, left: 0 };

/** A drawing of the sandbox stands in for the map service's own pictures. */
function mapPicture({ centre, zoom }: MapSection, size: { width: number; height: number }): string {
  // The entries become the query, such as "lat=1.3&lng=103.85&zoom=15&width=390&height=200".
  const entries = Object.entries({ lat: centre.latitude, lng: centre.longitude, zoom, ...size });
  return `${sandboxOrigin}/media/map?${entries.map(([name, value]) => `${name}=${value}`).join('&')}`;
}

const DefaultCallout = ({ title, description }: PlacedPin) => (
  <View style={styles.text}>
    <Text style={styles.title}>{title}</Text>
    {Boolean(description) && <Text style={styles.description}>{description}</Text>}
  </View>
);

interface CalloutProps {
  pin: PlacedPin;
  /** The tip of the pin. */
  point: { left: number; top: number };
  /** The callout must not stick out of the map. */
  mapWidth: number;
  onPress: () => void;
}

function Callout({ pin, point, mapWidth, onPress }: CalloutProps) {
  // The size is known only after the first layout; until then the callout is placed as if it had
  // none. The map gives each pin's callout its own key, so another pin starts from zero again.
  const [size, setSize] = useState({ width: 0, height: 0 });
  // Centred over the pin, but kept inside the map. With a map 390 wide, a callout 120 wide and a
  // pin at 370, the centred value 310 is lowered to 390 - 4 - 120 = 266. If the callout is wider
  // than the map, the left edge wins and stays at 4.
  const left = Math.max(EDGE, Math.min(mapWidth - EDGE - size.width, point.left - size.width / 2));
  return (
    <Pressable
      accessibilityRole="button"
      onLayout={({ nativeEvent: { layout } }) => setSize(layout)}
      onPress={onPress}
      style={[styles.callout, { left, top: Math.max(EDGE, point.top - PIN.height - EDGE - size.height) }]}
    >
      {pin.callout ?? <DefaultCallout {...pin} />}
    </Pressable>
  );
}

/** A still picture with pins; a pressed pin shows its callout. */
export function PinMap({ pins, region, margins = noMargins, onPinPress, onCalloutPress, style }: PinMapProps) {
  const { width } = useWindowDimensions();
  // A first guess, so that something can be drawn before the layout is measured.
  const [size, setSize] = useState({ width, height: 200 });
  const [openId, setOpenId] = useState<string>();
  const placed = placedPins(pins);
  // Looked up in each render, so the callout disappears when its pin is no longer in the list.
  const open = placed.find(({ id }) => id === openId);

  // Two opposite corners stand for the region: a span of 0.02 gives offsets of -0.01 and 0.01.
  const half = (region?.span ?? 0) / 2;
  const shownPlaces = region
    ? [-half, half].map((offset) => ({ latitude: region.latitude + offset, longitude: region.longitude + offset }))
    : withSurroundings(placed);
  // With neither a region nor placed pins there is no section, and only the background shows.
  // Margins keep pins off the edges, so a given region does without them.
  const section = shownPlaces.length > 0 ? sectionAround(shownPlaces, size, region ? noMargins : margins) : undefined;

  const press = (id: string) => {
    setOpenId(id);
    onPinPress?.(id);
  };

  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
      style={[styles.map, style]}
    >
      {section && <Image source={{ uri: mapPicture(section, size) }} style={StyleSheet.absoluteFill} />}
      {section &&
        placed.map((pin) => {
          // Moves the pin so that its tip touches the place: for the point 195, 150 the box starts
          // at 195 - 14 = 181 and 150 - 40 = 110.
          const { left, top } = positionIn(section, size, pin);
          return (
            <Pressable
              accessibilityLabel={pin.title}
              accessibilityRole="button"
              key={pin.id}
              onPress={() => press(pin.id)}
              style={[styles.pin, { left: left - PIN.width / 2, top: top - PIN.height }]}
            >
              <FontAwesome color={pin.colour === 'blue' ? '#2979FF' : '#D32F2F'} name="map-marker" size={PIN.height} />
            </Pressable>
          );
        })}
      {section && open && (open.callout ?? open.title) && (
        <Callout
          key={open.id}
          mapWidth={size.width}
          onPress={() => onCalloutPress?.(open.id)}
          pin={open}
          point={positionIn(section, size, open)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  map: { overflow: 'hidden', backgroundColor: '#E8EFE3' },
  pin: { position: 'absolute', width: PIN.width, height: PIN.height, alignItems: 'center' },
  callout: { position: 'absolute', maxWidth: '80%' },
  text: { padding: 8, borderRadius: 4, backgroundColor: '#FFFFFF' },
  title: { fontFamily: 'Montserrat-SemiBold', fontSize: 14, lineHeight: 20, color: '#212121' },
  description: { fontFamily: 'Montserrat-Regular', fontSize: 12, lineHeight: 16, color: '#616161' },
});
