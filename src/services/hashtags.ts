import { config } from '@/app/config';
import { device } from '@/platform/device';
import type { AppThunk } from '@/state/types';

import { http } from './http';

interface HashtagFollow {
  /** Without "#". */
  hashtag?: string;
  /** The state before the tap. */
  isFollowing: boolean;
}

/** The page of the hashtag shows the change by itself, whatever becomes of it. */
export const follow =
  ({ hashtag, isFollowing }: HashtagFollow): AppThunk<Promise<void>> =>
  async () => {
    if (!hashtag) return;
    const type = isFollowing ? 'remove' : 'add';
    try {
      await http.put(`${config.api.users}update/followHashtag`, { hashtag, type, platform: device.os });
    } catch {
      // The next visit of the page shows what the server knows.
    }
  };

export const hashtags = { follow };
