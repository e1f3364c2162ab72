/*
 * A small button that reads "unblock" or "block" and looks different for each. It holds no state:
 * the caller says which applies and does the work.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/Button';
import { useTranslation } from '@/i18n/i18n';

interface Props {
  /**
   * Left out, it counts as false, and the button offers to block.
   */
  isBlocked?: boolean;
  /** The button is busy until the returned promise settles. */
  onBlock?: () => unknown;
}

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
