import { useLayoutEffect } from 'react';

import { pictureChanged } from './latePress';

/** For anything that appears above the screen: tells the press guard when it comes and goes. */
export function usePictureChange(isShown: boolean): void {
  // A layout effect, since on a busy phone the next press may come before other effects run.
  useLayoutEffect(() => {
    if (!isShown) return;
    pictureChanged();
    return pictureChanged;
  }, [isShown]);
}
