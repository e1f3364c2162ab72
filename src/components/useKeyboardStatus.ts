import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

/** Whether the phone's keyboard covers a part of the screen. */
export function useKeyboardStatus() {
  const [isKeyboardShown, setIsKeyboardShown] = useState<boolean>();
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => setIsKeyboardShown(true)),
      Keyboard.addListener('keyboardDidHide', () => setIsKeyboardShown(false)),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  return { isKeyboardShown };
}
