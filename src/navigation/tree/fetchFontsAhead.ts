import FontAwesome from '@expo/vector-icons/FontAwesome';

import { CommunityIcon } from '@/components/icons/CommunityIcon';
import { MaterialIcon } from '@/components/icons/MaterialIcon';
import { fetchOtherFonts } from '@/platform/fonts';

/** What the first screen does without and the next ones show at once: an icon is blank until its font is there. */
export function fetchFontsAhead(): void {
  fetchOtherFonts();
  for (const icons of [FontAwesome, CommunityIcon, MaterialIcon]) icons.loadFont().catch(() => {});
}
