import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { FetchingData } from '@/components/FetchingData';
import { useLoginGate } from '@/components/useLoginGate';
import { useTranslation } from '@/i18n/i18n';
import { ROUTE_NAMES } from '@/navigation/routes';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { engagementActions } from '@/tracking/vocabulary';

/** Shown when nobody has used the hashtag yet: offers to write the first post. */
export function NoPosts() {
  const { t } = useTranslation('tags');
  const navigation = useAppNavigation();
  const [writeOne] = useLoginGate('hashtags', engagementActions.navigateToReview, () =>
    navigation.navigate('PostStack', { screen: ROUTE_NAMES.STEP_0_TYPE_OR_ONBOARDING }),
  );
  return (
    <View style={styles.none}>
      <FetchingData hideLoading text={t('noReviews')} />
      <Pressable accessibilityRole="button" onPress={() => void writeOne()} style={styles.write}>
        <CustomText style={styles.writeText}>{t('writeOne')}</CustomText>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  none: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 24 },
  write: { minHeight: 44, justifyContent: 'center' },
  writeText: { fontFamily: FONTS.Montserrat[600], color: COLORS.ocean.p100 },
});
