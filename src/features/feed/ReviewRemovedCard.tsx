import { StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import type { ReviewEntry } from '@/state/reviews/all';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

/** Shown in place of a deleted post: says whether its author or a moderator removed it. */
export function ReviewRemovedCard({ review: { type, moderationReasons } }: { review: ReviewEntry }) {
  const { t } = useTranslation('review');
  const navigation = useAppNavigation();
  const isPost = type === 'general';
  const isModerated = Boolean(moderationReasons?.length);

  const openCommunityGuidelines = () => {
    navigation.navigate('WebViewContainer', { uri: `${config.app.policiesURL}community` });
    void sendEvent({ event: EVENT_NAMES.policy.view, data: { screen: screens.post, policy: 'Community Guidelines' } });
  };

  return (
    <View style={styles.card}>
      <CustomText style={styles.text}>
        {isModerated ? t(isPost ? 'postModerated' : 'reviewModerated') : t(isPost ? 'postRemoved' : 'reviewRemoved')}
      </CustomText>
      {isModerated && (
        <CustomText accessibilityRole="link" onPress={openCommunityGuidelines} style={[styles.text, styles.link]}>
          {t('communityGuidelines')}
        </CustomText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 32 },
  text: { fontFamily: FONTS.Montserrat[600], lineHeight: 20, textAlign: 'center' },
  link: { color: COLORS.ocean.p100 },
});
