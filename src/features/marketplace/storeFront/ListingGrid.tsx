import { useRoute } from '@react-navigation/native';
import { View } from 'react-native';

import { SeamlessWebView } from '@/components/webPages/SeamlessWebView';
import { useMonorepoURL } from '@/features/webTabs/public/useMonorepoURL';
import { useWebviewIsInView } from '@/features/webTabs/public/useWebviewIsInView';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector } from '@/state/hooks';
import { selectUsername } from '@/state/users/selectors';

const ROW = 270;
/** The page's head and foot. */
const AROUND = 270;

interface Props {
  userId: string;
  nListings: number;
}

/** The seller's part of the web site's marketplace, at its full height: the store front scrolls around it. */
export function ListingGrid({ userId, nListings }: Props) {
  const navigation = useAppNavigation();
  const { name: screen } = useRoute();
  const language = useAppSelector(selectDeviceLanguage);
  const username = useAppSelector((state) => selectUsername(state, userId));
  const { href } = useMonorepoURL(`${language}/marketplace`, { headless: true, username });
  const scrollToTop = useWebviewIsInView({ navigation });
  return (
    <View style={{ height: Math.ceil(nListings / 2) * ROW + AROUND }}>
      <SeamlessWebView onNavTabPress={scrollToTop} screen={`${screen}/${userId}`} scrollEnabled={false} uri={href} />
    </View>
  );
}
