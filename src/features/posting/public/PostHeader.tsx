import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { Header } from '@/components/Header';
import { ChevronLeftIcon } from '@/components/icons/ChevronLeftIcon';
import { CloseIcon } from '@/components/icons/CloseIcon';
import { useTranslation } from '@/i18n/i18n';

import { NextButton, type NextButtonProps } from './NextButton';

interface Props extends Pick<NextButtonProps, 'canProceed' | 'isUploadingPhotos' | 'isUploadingPost'> {
  handleBack: () => void;
  title?: string;
  /** Shows a chevron in place of the cross. */
  showBackButton?: boolean;
  showNextButton?: boolean;
  handleNext?: () => void;
  /** The label of the next button. The default depends on the props below: the first one that is true counts. */
  label?: string;
  canSkip?: boolean;
  isSubmit?: boolean;
  isUpdate?: boolean;
}

const doNothing = () => {};

/** The header of all screens on which something is posted. */
export function PostHeader({
  handleBack,
  title,
  showBackButton = false,
  showNextButton = false,
  handleNext = doNothing,
  label,
  canSkip = false,
  isSubmit = false,
  isUpdate = false,
  isUploadingPost = false,
  ...button
}: Props) {
  const { t } = useTranslation();
  const labelKey = (canSkip && 'app.skip') || (isSubmit && 'app.submit') || (isUpdate && 'app.update') || 'app.post';
  return (
    <Header
      leftComponent={
        <Pressable
          accessibilityLabel={showBackButton ? 'back' : 'close'}
          accessibilityRole="button"
          onPress={handleBack}
          style={styles.back}
          testID={showBackButton ? 'header-back-btn' : 'header-dismiss-btn'}
        >
          {showBackButton ? (
            <ChevronLeftIcon height={24} width={24} />
          ) : (
            // White, so that it cannot be seen while the post is being sent.
            <CloseIcon color={isUploadingPost ? COLORS.white : COLORS.liquorice.p100} height={24} width={24} />
          )}
        </Pressable>
      }
      rightComponent={
        showNextButton ? (
          <NextButton
            {...button}
            handleNext={handleNext}
            isUploadingPost={isUploadingPost}
            label={label ?? t(labelKey)}
          />
        ) : (
          <View />
        )
      }
      title={title}
    />
  );
}

const styles = StyleSheet.create({ back: { width: 48, height: 48, justifyContent: 'center' } });
