import type { StyleProp, ViewStyle } from 'react-native';

import { HeaderPill } from '@/components/HeaderPill';

export interface NextButtonProps {
  /** Called on every press, even while the button is busy or looks disabled, so that the form can say what is missing. */
  handleNext: () => void;
  label?: string;
  canProceed?: boolean;
  isUploadingPhotos?: boolean;
  isUploadingPost?: boolean;
  accessibilityLabel?: string;
  customStyle?: StyleProp<ViewStyle>;
}

/** Leads on to the next step of a form, or sends it. */
export function NextButton({
  handleNext,
  label,
  canProceed = false,
  isUploadingPhotos = false,
  isUploadingPost = false,
  accessibilityLabel,
  customStyle,
}: NextButtonProps) {
  return (
    <HeaderPill
      accessibilityLabel={accessibilityLabel}
      isBusy={isUploadingPhotos || isUploadingPost}
      label={label}
      look={canProceed ? 'primary' : 'unreadyInHeader'}
      onPress={handleNext}
      style={customStyle}
      testID="NextButton"
    />
  );
}
