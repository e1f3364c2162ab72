/*
 * Shows a partner beside its logo and lets a press switch between a one-line hint and the full
 * details. Whether it is expanded is local to each mounted instance, so opening one partner leaves
 * the others as they are. A partner with a donation listing also gets a link that pushes that
 * listing's page.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { OptimizedImage } from '@/components/OptimizedImage';
import { useTranslation } from '@/i18n/i18n';
import { NavigationService } from '@/navigation/NavigationService';
import type { PartnerRecord } from '@/state/records/impact';

import { PartnerDetails } from './PartnerDetails';

/** The logo, name and country of a partner; a press shows more. */
export function PartnerInfo({ partner }: { partner: PartnerRecord }) {
  const { t } = useTranslation('giveToPartners.partnerInfo');
  // Not kept outside the component, so a row that the list unmounts while scrolling comes back
  // collapsed.
  const [isExpanded, setIsExpanded] = useState(false);
  const { name, logo, region, country, donationListing } = partner;

  // The country is left out for partners in the "International" region and for those without one.
  // The link is a sibling of the toggle rather than its child, so pressing it opens the listing
  // without expanding or collapsing the details.
  return (
    <View style={styles.info}>
      <Pressable
        accessibilityRole="button"
        aria-expanded={isExpanded}
        onPress={() => setIsExpanded(!isExpanded)}
        style={styles.toggle}
      >
        <OptimizedImage path={logo} resizeMode="contain" style={styles.logo} />
        <View style={styles.texts}>
          <CustomText style={styles.name}>{name}</CustomText>
          {region !== 'International' && Boolean(country) && (
            <CustomText numberOfLines={1} style={styles.country}>
              {country}
            </CustomText>
          )}
          {isExpanded ? (
            <PartnerDetails partner={partner} />
          ) : (
            <CustomText numberOfLines={1} style={styles.more}>
              {t('moreDetails')}
            </CustomText>
          )}
        </View>
      </Pressable>
      {donationListing && (
        <Pressable
          accessibilityRole="link"
          onPress={() => NavigationService.push('Review', { review: donationListing })}
          style={styles.link}
        >
          <CustomText style={styles.linkText}>{t('moreWays')}</CustomText>
        </Pressable>
      )}
    </View>
  );
}

/**
 * The link's left padding of 60 is the logo's width of 48 plus the toggle's gap of 12. Change the
 * three together, or the link no longer lines up with the name.
 */
const styles = StyleSheet.create({
  info: { flex: 1 },
  toggle: { flexDirection: 'row', gap: 12, minHeight: 56 },
  logo: { width: 48, height: 48 },
  texts: { flex: 1, gap: 2 },
  name: { fontFamily: FONTS.Montserrat[600], lineHeight: 20, color: COLORS.liquorice.p100 },
  country: { fontSize: 12, lineHeight: 16, color: COLORS.liquorice.p80 },
  more: { fontSize: 12, lineHeight: 16, color: COLORS.liquorice.p70, textDecorationLine: 'underline' },
  // In line with the texts beside the logo.
  link: { minHeight: 44, justifyContent: 'center', paddingLeft: 60 },
  linkText: { fontSize: 12, lineHeight: 16, color: COLORS.ocean.p100 },
});
