import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { PageCover } from '@/components/webPages/PageCover';
import { SeamlessWebView } from '@/components/webPages/SeamlessWebView';

import { useSteadyAddress } from './useSteadyAddress';

interface Props extends Omit<ComponentProps<typeof SeamlessWebView>, 'uri'> {
  /** The address with the latest data. An open page may keep an older one. */
  address: string;
}

/** A tab that is a page of the web site. The tab bar takes care of the bottom edge. */
export function TabPage({ address, ...page }: Props) {
  const uri = useSteadyAddress(address);
  return (
    <SafeAreaView edges={['left', 'top', 'right']} style={styles.tab}>
      {uri ? <SeamlessWebView {...page} uri={uri} /> : <PageCover />}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ tab: { flex: 1, backgroundColor: COLORS.white } });
