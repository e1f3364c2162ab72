import { Platform, Pressable, StyleSheet, View } from 'react-native';

import { useTranslation } from '@/i18n/i18n';

interface Props {
  onClose: () => void;
  testID?: string;
}

/** Covers the page around a box that has no close button. A press beside the box closes it. */
export function Backdrop({ onClose, testID }: Props) {
  const { t } = useTranslation('moreActions');
  return (
    <>
      {/* Browsers focus the first element. Without this one, it would be the button, which fills the page. */}
      <View tabIndex={-1} />
      <Pressable
        accessibilityLabel={t('close')}
        accessibilityRole="button"
        // VoiceOver would tap the middle of the page, which the box may cover.
        onAccessibilityTap={onClose}
        onPress={onClose}
        style={StyleSheet.absoluteFill}
        // No tab stop in browsers, where Escape closes the box. On phones, -1 would lock out screen readers.
        tabIndex={Platform.OS === 'web' ? -1 : undefined}
        testID={testID}
      />
    </>
  );
}
