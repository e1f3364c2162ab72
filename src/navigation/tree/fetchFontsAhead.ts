import FontAwesome from '@expo/vector-icons/FontAwesome';

import { CommunityIcon } from '@/components/icons/CommunityIcon';
import { MaterialIcon } from '@/components/icons/MaterialIcon';
import { fetchOtherFonts } from '@/platform/fonts';

/** Loads fonts that only later screens need: an icon is blank until its font is there. */
export function fetchFontsAhead(): void {
  fetchOtherFonts();
  for (const icons of [FontAwesome, CommunityIcon, MaterialIcon]) icons.loadFont().catch(() => {});
}
