import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/Button';
import { useHeldPresses } from '@/components/useHeldPresses';
import { useTranslation } from '@/i18n/i18n';
import { NavigationService } from '@/navigation/NavigationService';
import { useListingsOf } from '@/services/useListingsOf';

import type { ShownMember } from '../shownMember';

/** Opens a member's store. Disappears once it is known that they sell nothing. */
export function StoreFrontButton({ user: { _id: userId, username } }: { user: ShownMember }) {
  const { t } = useTranslation('profile.store');
  const { data: listings } = useListingsOf(userId);
  const isShown = listings?.length !== 0;
  // When the button disappears, everything below it moves up.
  const place = useHeldPresses(isShown);

  const open = () => NavigationService.navigate({ name: 'StoreFront', params: { username, userId } });
  return (
    <View ref={place} style={!isShown && styles.gone}>
      {isShown && <Button onPress={open} size="small" text={t('goToStore')} type="secondary" />}
    </View>
  );
}

// Makes up for the gap between the parts of the header.
const styles = StyleSheet.create({ gone: { marginTop: -12 } });
