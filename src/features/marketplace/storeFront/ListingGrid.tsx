import { useRoute } from '@react-navigation/native';
import { View } from 'react-native';

import { SeamlessWebView } from '@/components/webPages/SeamlessWebView';
import { useMonorepoURL } from '@/features/webTabs/public/useMonorepoURL';
import { useWebviewIsInView } from '@/features/webTabs/public/useWebviewIsInView';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector } from '@/state/hooks';
import { selectUsername } from '@/state/users/selectors';

const ROW_HEIGHT = 270;
/** The height of the page's header and footer. */
const HEADER_AND_FOOTER_HEIGHT = 270;

interface Props {
  userId: string;
  nListings: number;
}

/** A web view of the seller's listings at its full height, so that it scrolls with the store front around it. */
export function ListingGrid({ userId, nListings }: Props) {
  const navigation = useAppNavigation();
  const { name: screen } = useRoute();
  const language = useAppSelector(selectDeviceLanguage);
  const username = useAppSelector((state) => selectUsername(state, userId));
  const { href } = useMonorepoURL(`${language}/marketplace`, { headless: true, username });
  const scrollToTop = useWebviewIsInView({ navigation });
  return (
    <View style={{ height: Math.ceil(nListings / 2) * ROW_HEIGHT + HEADER_AND_FOOTER_HEIGHT }}>
      <SeamlessWebView onNavTabPress={scrollToTop} screen={`${screen}/${userId}`} scrollEnabled={false} uri={href} />
    </View>
  );
}
