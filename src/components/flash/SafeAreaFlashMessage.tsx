import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { FlashHost, type FlashHostProps } from './FlashHost';

/** The app's flash-message host, kept clear of the status bar and the home indicator. */
export function SafeAreaFlashMessage({ position = 'top', ...props }: FlashHostProps) {
  const { top, bottom } = useSafeAreaInsets();
  const inset = { top: { top }, bottom: { bottom } };
  return <FlashHost {...props} position={typeof position === 'string' ? inset[position] : position} />;
}
