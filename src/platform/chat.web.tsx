import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { ChatOverlay as ChatOverlayType } from './chat.types';

export const ChatOverlay: ChatOverlayType = ({ children }) => {
  // Nothing opens here, but a phone's app ends at its start where this is not known.
  useSafeAreaInsets();
  return children;
};
