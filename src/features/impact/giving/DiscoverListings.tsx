import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import { NavigationService } from '@/navigation/NavigationService';

/** A banner that leads to the charities' listings in the marketplace. */
export function DiscoverListings() {
  const { t } = useTranslation('challenge.redemptionInfo.discoverListings');
  const discover = () =>
    NavigationService.navigate({
      name: 'MarketplaceTab',
      params: { screen: 'Marketplace', params: { category: 'npo' } },
    });
  return (
    <View style={styles.banner}>
      <CustomText style={styles.text}>{t('banner')}</CustomText>
      <Button onPress={discover} style={styles.button} text={t('cta')} />
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 16,
    marginBottom: 8,
    padding: 12,
    backgroundColor: COLORS.tangerine.p15,
    borderRadius: 8,
  },
  // Otherwise browsers make the text as wide as its longest phrase, which in Japanese can be long.
  text: { flex: 1, minWidth: 0, lineHeight: 20, color: COLORS.liquorice.p100 },
  button: { borderRadius: 20, paddingHorizontal: 8 },
});
