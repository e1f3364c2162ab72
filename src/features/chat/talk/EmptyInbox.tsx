import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { GroupChat } from '@/components/illustrations/GroupChat';
import { useTranslation } from '@/i18n/i18n';

/** Shown when there are no conversations: explains how to start one. */
export function EmptyInbox() {
  const { t } = useTranslation('chat');
  return (
    <View style={styles.content}>
      <GroupChat height={240} width={240} />
      <CustomText style={styles.text}>{t('empty')}</CustomText>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
  text: { maxWidth: 320, lineHeight: 20, textAlign: 'center', color: COLORS.liquorice.p80 },
});
