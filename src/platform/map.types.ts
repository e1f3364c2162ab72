import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface MapPin {
  id: string;
  /** Pins without a position are left out. The server writes 0 where it knows no position. */
  latitude?: number | null;
  longitude?: number | null;
  /** Red by default. */
  colour?: 'red' | 'blue';
  /** Shown with the description above the pin once it is pressed. */
  title?: string;
  description?: string;
  /** Shown in place of the title and description. All of it is one button: nothing inside can be pressed separately. */
  callout?: ReactNode;
}

export interface PinMapProps {
  pins: readonly MapPin[];
  /** The part that the map shows first: its centre, and its height and width in degrees. All pins by default. */
  region?: { latitude: number; longitude: number; span: number };
  /** Space between the edges and the outermost pins. */
  margins?: { top: number; right: number; bottom: number; left: number };
  onPinPress?: (id: string) => void;
  onCalloutPress?: (id: string) => void;
  style?: StyleProp<ViewStyle>;
}
