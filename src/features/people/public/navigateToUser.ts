import { NavigationService } from '@/navigation/NavigationService';
import type { MemberRecord } from '@/state/records/user';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

interface Tap {
  user?: (Pick<MemberRecord, 'username'> & Partial<Pick<MemberRecord, '_id'>>) | null;
  /** The analytics name of the screen; without it the tap is not recorded. */
  screen?: string;
  data?: Record<string, unknown>;
  /** "push" opens a profile on top even when one is in front. */
  type?: 'push';
}

/** Opens a member's profile from anywhere. */
export async function navigateToUser({ user, screen, data = {}, type }: Tap): Promise<void> {
  if (screen) void sendEvent({ event: EVENT_NAMES.user.tapUser, data });
  if (!user) return;
  const { username, _id: userId } = user;
  if (type === 'push') NavigationService.push('Profile', { username, userId });
  else NavigationService.navigate({ name: 'Profile', params: { username, userId, previousScreen: screen } });
}
