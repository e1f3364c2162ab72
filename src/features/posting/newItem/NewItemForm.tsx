/*
 * Lays out what the forms for brands, dishes and products share: header, introduction, name field,
 * error messages and submit button. It stores nothing itself. Typing goes to `item.handleName`, a
 * press on the button to the modal's `onSubmit`, and the resulting name and errors come back
 * through `item`. The modal's own questions are placed between the name and the errors.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { FormScroll } from '@/components/forms/FormScroll';
import { SharedTextInput } from '@/components/forms/SharedTextInput';
import { ModalActionButtonContainer } from '@/components/ModalActionButtonContainer';
import { leaveScreen } from '@/navigation/leaving';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { PostHeader } from '../public/PostHeader';
import { Errors } from '../public/Errors';
import { FormQuestion } from './FormQuestion';
import type { NewItem } from './useNewItem';

interface Props {
  item: NewItem;
  /**
   * Only these three are read here, so a modal can pass its whole text object, including texts of
   * its own.
   */
  texts: Record<'introduction' | 'nameLabel' | 'namePlaceholder', string>;
  /** The analytics name of the screen below. */
  openedFrom: string;
  /** Whether everything is filled in. A press on the button before that shows what is missing. */
  isReady: boolean;
  submitLabel: string;
  /**
   * Also called while `isReady` is false, so it must check the answers itself before it changes
   * the draft.
   */
  onSubmit: () => void;
  /** All questions except the name. */
  children?: ReactNode;
}

/** The form for a new brand, dish or product. The server creates it together with its review. */
export function NewItemForm({ item, texts, openedFrom, isReady, submitLabel, onSubmit, children }: Props) {
  const navigation = useAppNavigation();
  // The event names the screen that becomes visible again, not the form being closed. Sending is
  // not awaited, so closing does not depend on it.
  const close = () => {
    void sendEvent({ event: EVENT_NAMES.navigation.closeModal, data: { screen_name: openedFrom } });
    leaveScreen(navigation);
  };

  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <PostHeader handleBack={close} />
      <FormScroll contentContainerStyle={styles.content}>
        <CustomText accessibilityRole="header" style={styles.introduction}>
          {texts.introduction}
        </CustomText>
        <FormQuestion isOpen={!item.isNamed} label={texts.nameLabel}>
          <SharedTextInput
            accessibilityLabel={texts.nameLabel}
            autoCapitalize="words"
            autoFocus
            onChangeText={item.handleName}
            placeholder={texts.namePlaceholder}
            style={styles.name}
            value={item.name}
          />
        </FormQuestion>
        {children}
        <Errors errors={item.errors} />
        <ModalActionButtonContainer active={isReady} label={submitLabel} onPress={onSubmit} />
      </FormScroll>
    </SafeAreaView>
  );
}

/**
 * The 20 between questions is wider than the 8 that `FormQuestion` puts between a heading and its
 * field, which keeps each heading close to its own answer.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  content: { gap: 20, paddingHorizontal: 16, paddingBottom: 32 },
  introduction: { fontFamily: FONTS.Montserrat[600], fontSize: 20, lineHeight: 26, color: COLORS.liquorice.p100 },
  name: { height: 48, paddingHorizontal: 12, borderWidth: 1, borderColor: COLORS.liquorice.p50, borderRadius: 8 },
});
