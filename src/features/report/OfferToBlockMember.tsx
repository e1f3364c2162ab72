/*
 * Draws a sentence and a button that lead to blocking a member, or nothing if no member is given.
 * The exported component makes that check, so `Offer` can rely on a user and call its hooks
 * unconditionally.
 */
import { StyleSheet, View } from 'react-native';

import { CustomText } from '@/components/CustomText';
import { FullWidthButton } from '@/components/FullWidthButton';
import { HorizontalLine } from '@/components/HorizontalLine';
import { useTranslation } from '@/i18n/i18n';
import { ROUTE_NAMES } from '@/navigation/routes';
import type { UserRecord } from '@/state/records/user';

import { useAskToBlock } from './public/useAskToBlock';

function Offer({ user }: { user: Partial<UserRecord> }) {
  const { t } = useTranslation();
  // `Offer` does not block anyone itself: a press hands the user to the function from this hook.
  const ask = useAskToBlock(ROUTE_NAMES.REPORT);
  const { username } = user;
  return (
    <View style={styles.offer}>
      <HorizontalLine />
      <CustomText style={styles.text}>{t('blockMember.offerToBlockMember', { username })}</CustomText>
      <FullWidthButton onPress={() => ask(user)} text={t('blockMember.blockMember', { username })} type="secondary" />
    </View>
  );
}

/** Offers to block the reported member. */
export const OfferToBlockMember = ({ user }: { user?: Partial<UserRecord> }) => (user ? <Offer user={user} /> : null);

const styles = StyleSheet.create({
  offer: { width: '100%' },
  text: { marginVertical: 8, lineHeight: 20, textAlign: 'center' },
});
