/*
 * Renders the logo, a short rule, the caption and a row of icons that open the product's social
 * pages. The addresses come from the app's configuration and are tied to names and icons in one
 * table, which the component maps over. The caption is a prop, so the component needs no texts
 * hook of its own.
 */
import FontAwesome5 from '@expo/vector-icons/FontAwesome5';
import { Pressable, StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { openWebAddress } from '@/app/utils/links';
import { CustomText } from '@/components/CustomText';
import { Logo } from '@/components/Logo';

const { facebookLink, instagramLink, twitterLink, linkedInLink } = config.app;

/**
 * The order here is the order on screen. Each name doubles as the React key and as what a screen
 * reader says, so it has to be unique. With `as const` the icons keep their literal types, which
 * the icon component can check against its own names.
 */
const networks = [
  { name: 'Facebook', icon: 'facebook', address: facebookLink },
  { name: 'Instagram', icon: 'instagram', address: instagramLink },
  { name: 'Twitter', icon: 'twitter', address: twitterLink },
  { name: 'LinkedIn', icon: 'linkedin', address: linkedInLink },
] as const;

/** The product's name and its pages on social networks. */
export const SettingsFooter = ({ followUs }: { followUs: string }) => (
  <View style={styles.footer}>
    <View style={styles.logo}>
      <Logo />
    </View>
    <View style={styles.rule} />
    <CustomText style={styles.followUs}>{followUs}</CustomText>
    <View style={styles.networks}>
      {networks.map(({ name, icon, address }) => (
        <Pressable
          accessibilityLabel={name}
          accessibilityRole="link"
          key={name}
          onPress={() => void openWebAddress(address)}
          style={styles.network}
        >
          <FontAwesome5 aria-hidden brand color={COLORS.liquorice.p80} name={icon} size={36} />
        </Pressable>
      ))}
    </View>
  </View>
);

/**
 * A button of 48 around an icon of 36 leaves 6 on each side as extra room for the finger.
 */
const styles = StyleSheet.create({
  footer: { alignItems: 'center', gap: 12, paddingTop: 12 },
  logo: { width: 160, height: 48 },
  rule: { width: 64, height: StyleSheet.hairlineWidth, backgroundColor: COLORS.liquorice.p60 },
  followUs: { fontFamily: FONTS.Montserrat[600], fontSize: 16, lineHeight: 22, color: COLORS.liquorice.p100 },
  networks: { flexDirection: 'row', gap: 12 },
  network: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});
