import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/Button';
import { useTranslation } from '@/i18n/i18n';

interface Props {
  isBlocked?: boolean;
  /** While the promise that it gives back is pending, the button is busy. */
  onBlock?: () => unknown;
}

/** Keeps a member out of the viewer's sight, or lets them back in. */
export function BlockButton({ isBlocked = false, onBlock }: Props) {
  const { t } = useTranslation('settings.blockedMembers');
  return (
    <View accessibilityLabel="block-button">
      <Button
        onPress={onBlock}
        size="small"
        style={styles.button}
        testID="block-button"
        text={t(isBlocked ? 'unblock' : 'block')}
        type={isBlocked ? 'primary' : 'white'}
      />
    </View>
  );
}

const styles = StyleSheet.create({ button: { paddingHorizontal: 8, borderRadius: 20 } });
