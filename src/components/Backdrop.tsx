import { Platform, Pressable, StyleSheet, View } from 'react-native';

import { useTranslation } from '@/i18n/i18n';

interface Props {
  onClose: () => void;
  testID?: string;
}

/** What lies around a box that has no cross: a press there closes it. */
export function Backdrop({ onClose, testID }: Props) {
  const { t } = useTranslation('moreActions');
  return (
    <>
      {/* Browsers give the focus to what comes first, which would be a button as large as the page. */}
      <View tabIndex={-1} />
      <Pressable
        accessibilityLabel={t('close')}
        accessibilityRole="button"
        // VoiceOver would tap the middle of the page, where the box may stand.
        onAccessibilityTap={onClose}
        onPress={onClose}
        style={StyleSheet.absoluteFill}
        // On a keyboard, Escape closes the box. Phones would take the press from screen readers as well.
        tabIndex={Platform.OS === 'web' ? -1 : undefined}
        testID={testID}
      />
    </>
  );
}
