import { View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { openWebAddress } from '@/app/utils/links';
import { device } from '@/platform/device';

import { CustomTouchableHighlight } from '../CustomTouchableHighlight';
import { CommunityIcon } from '../icons/CommunityIcon';
import { toWebAddress } from './addresses';

/** Opens an address in the phone's own browser. */
export const OpenInBrowserButton = ({ url }: { url: string }) => (
  <CustomTouchableHighlight
    accessibilityLabel="open in browser"
    accessibilityRole="button"
    onPress={() => void openWebAddress(toWebAddress(url))}
    style={{ width: 44, height: 44, alignItems: 'center', justifyContent: 'center' }}
  >
    <View>
      <CommunityIcon
        aria-hidden
        color={COLORS.liquorice.p100}
        name={device.os === 'android' ? 'google-chrome' : 'apple-safari'}
        size={24}
      />
    </View>
  </CustomTouchableHighlight>
);
