import { StyleSheet, View } from 'react-native';

import { CustomText } from '@/components/CustomText';
import { FullWidthButton } from '@/components/FullWidthButton';
import { HorizontalLine } from '@/components/HorizontalLine';
import { useConnectUser } from '@/features/chat/public/useConnectUser';
import { useStreamChat } from '@/features/chat/public/useStreamChat';
import { useTranslation } from '@/i18n/i18n';
import { dialogs } from '@/platform/dialogs';
import { findStreamId } from '@/services/chat/initChannel';
import { useAppDispatch } from '@/state/hooks';
import type { UserRecord } from '@/state/records/user';

import { blockMember } from './blockMember';

function Offer({ user }: { user: Partial<UserRecord> }) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { client } = useStreamChat();
  const { streamUser, blockUser } = useConnectUser(client);
  const { _id, username } = user;

  const block = async () => {
    await blockUser(streamUser?.id, await findStreamId(user));
    await dispatch(blockMember(_id));
  };
  const ask = () =>
    dialogs.alert(t('blockMember.alertTitle'), t('blockMember.alertMessage'), [
      { text: t('app.cancel'), style: 'cancel' },
      { text: t('app.yes'), onPress: () => void block() },
    ]);
  return (
    <View style={styles.offer}>
      <HorizontalLine />
      <CustomText style={styles.text}>{t('blockMember.offerToBlockMember', { username })}</CustomText>
      <FullWidthButton onPress={ask} text={t('blockMember.blockMember', { username })} type="secondary" />
    </View>
  );
}

/** For whoever wants to see nothing more of a member. */
export const OfferToBlockMember = ({ user }: { user?: Partial<UserRecord> }) => (user ? <Offer user={user} /> : null);

const styles = StyleSheet.create({
  offer: { width: '100%' },
  text: { marginVertical: 8, lineHeight: 20, textAlign: 'center' },
});
