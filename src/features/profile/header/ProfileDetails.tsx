/*
 * Lists what a member has written about themselves and leaves out each part that has nothing to
 * show. The texts are trimmed first, so that blank ones count as missing. The web site goes to
 * `Website`, which turns it into a link to the in-app web page only if an address can be made from
 * it.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { removeURLProtocol } from '@/app/utils/links';
import { CustomText } from '@/components/CustomText';
import { PinIcon } from '@/components/icons/PinIcon';
import { toWebAddress } from '@/components/webPages/addresses';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { countriesObj } from '@/state/countries';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { entities, screens } from '@/tracking/vocabulary';

import type { ShownMember } from '../shownMember';

interface WebsiteProps {
  /** As the member wrote it. */
  website: string;
  userId: string;
}

/** A link if the text is a web address; otherwise plain text. */
function Website({ website, userId }: WebsiteProps) {
  const navigation = useAppNavigation();
  // A falsy result means that the text is no web address. It then takes away the link role, the
  // press and the link style together.
  const uri = toWebAddress(website);
  // Runs only with a usable `uri`, since the press is disabled otherwise. The event reports the
  // member's own text, while the page gets the converted address.
  const open = () => {
    const screen = screens.profile;
    const data = { screen_name: screen, link_url: website, entity_type: entities.user, entity_id: userId };
    void sendEvent({ event: EVENT_NAMES.link.tapLink, data });
    navigation.push('WebViewContainer', { uri, screen });
  };
  // A line of 20 plus 12 above and 12 below gives a touch height of 44 without moving the lines
  // around it.
  return (
    <Pressable
      accessibilityRole={uri ? 'link' : undefined}
      disabled={!uri}
      hitSlop={{ top: 12, bottom: 12 }}
      onPress={open}
      style={styles.website}
    >
      <CustomText numberOfLines={1} style={uri ? styles.link : styles.text}>
        {removeURLProtocol(website)}
      </CustomText>
    </Pressable>
  );
}

/** What a member tells others about themselves: name, country, bio and web site. */
export function ProfileDetails({ user }: { user: ShownMember }) {
  const { _id, username, name, homeCountryCode = '' } = user;
  // A code without an entry gives undefined, which drops the country row.
  const country = countriesObj[homeCountryCode];
  // A bio of three spaces becomes an empty string and is not shown.
  const description = user.description?.trim();
  const website = user.website?.trim();
  // `Boolean(...)` matters: a bare empty string would otherwise become a child of the View, and
  // React Native wants text inside a text component. The name is also left out when it equals the
  // user name.
  return (
    <View style={styles.details}>
      {Boolean(name) && name !== username && (
        <CustomText accessibilityRole="header" style={styles.name}>
          {name}
        </CustomText>
      )}
      {country && (
        <View style={styles.country}>
          <PinIcon color={COLORS.liquorice.p70} height={14} width={14} />
          <CustomText style={styles.countryName}>{country.google ?? country.name}</CustomText>
        </View>
      )}
      {Boolean(description) && <CustomText style={styles.text}>{description}</CustomText>}
      {Boolean(website) && <Website userId={_id} website={website ?? ''} />}
    </View>
  );
}

/**
 * `alignSelf: 'flex-start'` on `website` keeps the touch area as wide as the text instead of the
 * whole row.
 */
const styles = StyleSheet.create({
  details: { gap: 4 },
  name: { fontFamily: FONTS.Montserrat[700], fontSize: 16, lineHeight: 22, color: COLORS.liquorice.p100 },
  country: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  countryName: { flexShrink: 1, lineHeight: 20, color: COLORS.liquorice.p70 },
  text: { lineHeight: 20, color: COLORS.liquorice.p100 },
  website: { alignSelf: 'flex-start', maxWidth: '100%' },
  link: { lineHeight: 20, fontFamily: FONTS.Montserrat[600], color: COLORS.ocean.p100 },
});
