import { useEffect } from 'react';

import { pictureChanged } from './latePress';

/** For what appears over the screen and goes again. */
export function usePictureChange(isShown: boolean): void {
  useEffect(() => {
    if (!isShown) return;
    pictureChanged();
    return pictureChanged;
  }, [isShown]);
}
