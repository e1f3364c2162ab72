import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface MapPin {
  id: string;
  /** A pin without a position is left out; the server writes 0 where it knows none. */
  latitude?: number | null;
  longitude?: number | null;
  /** Red without it. */
  colour?: 'red' | 'blue';
  /** Two lines that show above the pin once it is pressed. */
  title?: string;
  description?: string;
  /** Shown in place of the two lines. All of it is one button: nothing inside can be pressed separately. */
  callout?: ReactNode;
}

export interface PinMapProps {
  pins: readonly MapPin[];
  /** Where the map opens, and how many degrees it shows there; without it, it shows all pins. */
  region?: { latitude: number; longitude: number; span: number };
  /** Room between the edges and the outermost pins. */
  margins?: { top: number; right: number; bottom: number; left: number };
  onPinPress?: (id: string) => void;
  onCalloutPress?: (id: string) => void;
  style?: StyleProp<ViewStyle>;
}
