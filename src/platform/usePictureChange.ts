import { useLayoutEffect } from 'react';

import { pictureChanged } from './latePress';

/** For what appears over the screen and goes again. */
export function usePictureChange(isShown: boolean): void {
  // On a busy phone, the next press may come before other effects.
  useLayoutEffect(() => {
    if (!isShown) return;
    pictureChanged();
    return pictureChanged;
  }, [isShown]);
}
