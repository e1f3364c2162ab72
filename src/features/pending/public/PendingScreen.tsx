/*
 * Shows a page built from nothing but its route: the route's name becomes both the header's screen
 * name and the text in the middle, so one component can serve any number of routes. Nothing is
 * fetched or stored, and the only decision is whether the header may go back, which it may not on
 * the home of a tab.
 */
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { Header } from '@/components/Header';
import { ImpactIcon } from '@/components/icons/ImpactIcon';
import type { LeavableScreen } from '@/navigation/leaving';
import { isTabHome } from '@/navigation/places';

interface Props {
  navigation: LeavableScreen;
  route: { name: string };
}

/** Holds the place of a screen that is still to be built. */
export function PendingScreen({ navigation, route: { name } }: Props) {
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header canGoBack={!isTabHome(name)} navigation={navigation} screen={name} />
      <View style={styles.middle}>
        <View style={styles.ground}>
          <ImpactIcon color={COLORS.tangerine.p100} size={56} />
        </View>
        <CustomText style={styles.name}>{name}</CustomText>
      </View>
    </SafeAreaView>
  );
}

/**
 * The specific `paddingBottom` wins over `padding`, so the centred content sits (72 - 24) / 2 = 24
 * above the true middle. The `borderRadius` of `ground` is half its side, which makes it a circle;
 * change the three numbers together.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, paddingBottom: 72 },
  ground: {
    width: 120,
    height: 120,
    borderRadius: 60,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.tangerine.p15,
  },
  name: {
    marginTop: 24,
    fontFamily: FONTS.Montserrat[600],
    fontSize: 20,
    lineHeight: 28,
    textAlign: 'center',
    color: COLORS.liquorice.p100,
  },
});
