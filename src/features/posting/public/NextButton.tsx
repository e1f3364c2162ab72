import type { StyleProp, ViewStyle } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';

import { HeaderPill } from './HeaderPill';

export interface NextButtonProps {
  /** Hears of every press, also while the button is busy or looks idle: the form says what is missing. */
  handleNext: () => void;
  label?: string;
  canProceed?: boolean;
  isUploadingPhotos?: boolean;
  isUploadingPost?: boolean;
  accessibilityLabel?: string;
  customStyle?: StyleProp<ViewStyle>;
}

const { lightGrey, nextButtonGrey } = config.colors.post;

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
      backgroundColor={canProceed ? config.colors.nearMe.tangerine : lightGrey}
      color={canProceed ? COLORS.white : nextButtonGrey}
      isBusy={isUploadingPhotos || isUploadingPost}
      label={label}
      onPress={handleNext}
      style={customStyle}
      testID="NextButton"
    />
  );
}
