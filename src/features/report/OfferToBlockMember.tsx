import { StyleSheet, View } from 'react-native';

import { CustomText } from '@/components/CustomText';
import { FullWidthButton } from '@/components/FullWidthButton';
import { HorizontalLine } from '@/components/HorizontalLine';
import { useTranslation } from '@/i18n/i18n';
import { dialogs } from '@/platform/dialogs';
import { useAppDispatch } from '@/state/hooks';
import type { UserRecord } from '@/state/records/user';

import { blockMember } from './blockMember';

/** For whoever wants to see nothing more of a member. */
export function OfferToBlockMember({ user }: { user?: Partial<UserRecord> }) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  if (!user) return null;
  const { _id, username } = user;

  const ask = () =>
    dialogs.alert(t('blockMember.alertTitle'), t('blockMember.alertMessage'), [
      { text: t('app.cancel'), style: 'cancel' },
      { text: t('app.yes'), onPress: () => void dispatch(blockMember(_id)) },
    ]);
  return (
    <View style={styles.offer}>
      <HorizontalLine />
      <CustomText style={styles.text}>{t('blockMember.offerToBlockMember', { username })}</CustomText>
      <FullWidthButton onPress={ask} text={t('blockMember.blockMember', { username })} type="secondary" />
    </View>
  );
}

const styles = StyleSheet.create({
  offer: { width: '100%' },
  text: { marginVertical: 8, lineHeight: 20, textAlign: 'center' },
});
