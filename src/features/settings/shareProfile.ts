import { sharingMeta } from '@/components/sharing/sharingMeta';
import { share } from '@/platform/share';
import type { ViewerRecord } from '@/state/records/user';
import { sendEvent, trackMoE } from '@/tracking/analytics';
import { EVENT_NAMES, MARKETING_EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

/** Opens the share sheet with the viewer's invitation. Analytics counts this even if nothing is shared in the end. */
export async function shareProfile(viewer: Partial<ViewerRecord>): Promise<void> {
  const { content, options } = await sharingMeta.user(viewer, screens.settings);
  share(content, options).catch(() => {});
  const { _id, username } = viewer;
  void sendEvent({ event: EVENT_NAMES.user.shareUser, data: { user_id: _id, username, is_user_viewer: true } });
  trackMoE(MARKETING_EVENT_NAMES.moEngage.share.profile, { id: _id, username });
}
