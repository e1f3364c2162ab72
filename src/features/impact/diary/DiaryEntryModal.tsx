/*
 * Shows one day's note in a sheet that slides up, either as plain text or in a field. What is
 * shown follows from `editor`, which the caller owns: the text, the mode, and the state of the
 * save. Typing goes to it through `setText`, and the button through `saveOrEdit`. The component
 * itself holds only two refs, for setting the focus and for scrolling.
 */
import { useEffect, useRef } from 'react';
import { KeyboardAvoidingView, Pressable, ScrollView, StyleSheet, type TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { SharedTextInput } from '@/components/forms/SharedTextInput';
import { CloseIcon } from '@/components/icons/CloseIcon';
import { LiveText } from '@/components/LiveText';
import { ModalActionButtonContainer } from '@/components/ModalActionButtonContainer';
import { useTranslation } from '@/i18n/i18n';
import { Modal } from '@/platform/modal';

import type { NoteEditor } from './useNoteEditor';

interface Props {
  /**
   * Outlives the hiding of the sheet: if another screen comes to the front, `visible` turns false
   * without `close` being called.
   */
  editor: NoteEditor;
  /** The sheet is hidden while another screen is in front. */
  isFocused: boolean;
  /** "today", "yesterday", "on Mon, 4 Mar" */
  date: string;
}

/** The sheet in which a member reads and writes the note of one day. */
export function DiaryEntryModal({ editor, isFocused, date }: Props) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  // `isEditing` picks the field or the plain text, and with it the label of the one button, which
  // runs `saveOrEdit` in both modes. A text of nothing but spaces leaves that button inactive.
  // `openedAt` is the key of the field, so a new value mounts a fresh one instead of reusing the
  // last.
  const { openedAt, isOpen, text, savedText, isEditing, isSaving, hasFailed, saveOrEdit, close, setText } = editor;
  // The field is mounted only while the note is being edited. When a note opens for reading, the
  // ref is empty and `onShow` gives the focus to nothing.
  const field = useRef<TextInput>(null);
  const page = useRef<ScrollView>(null);

  // Runs when `hasFailed` changes, not on each render. A second failure scrolls again only if the
  // flag was false in between.
  useEffect(() => {
    // The error is shown below a note that may be longer than the screen.
    if (hasFailed) page.current?.scrollToEnd();
  }, [hasFailed]);

  // The close button, a press on the strip above the sheet and the system's request to close, such
  // as Android's back button, all end in the same `close`. The page's lower padding adds 16 to the
  // safe area: an inset of 34 makes 50.
  return (
    <Modal
      animationType="slide"
      navigationBarTranslucent
      onRequestClose={close}
      // Android opens no keyboard for a field that has the focus before the sheet is shown.
      onShow={() => field.current?.focus()}
      statusBarTranslucent
      transparent
      visible={isOpen && isFocused}
    >
      <KeyboardAvoidingView behavior="padding" style={styles.window}>
        <Pressable accessible={false} onPress={close} style={styles.beside} tabIndex={-1} testID="beside-note" />
        <View style={styles.sheet}>
          <View style={styles.row}>
            <Pressable
              accessibilityLabel={t('moreActions.close')}
              accessibilityRole="button"
              onPress={close}
              style={styles.close}
            >
              <CloseIcon height={26} width={26} />
            </Pressable>
            <View style={styles.action}>
              <ModalActionButtonContainer
                active={Boolean(text?.trim())}
                height={36}
                isLoading={isSaving}
                label={t(isEditing ? 'challenge.diaryEntryModal.save' : 'challenge.diaryEntryModal.edit')}
                labelFontFamily={FONTS.Montserrat[600]}
                onPress={saveOrEdit}
              />
            </View>
          </View>
          <ScrollView
            contentContainerStyle={[styles.page, { paddingBottom: bottom + 16 }]}
            keyboardShouldPersistTaps="handled"
            ref={page}
            style={styles.scroll}
          >
            <CustomText accessibilityRole="header" style={styles.title}>
              {t('challenge.diaryEntryModal.title', { date })}
            </CustomText>
            {isEditing ? (
              <>
                <SharedTextInput
                  accessibilityLabel={t('challenge.diaryEntryModal.placeholder')}
                  // Only after "Edit": a new note gets the focus from `onShow`.
                  autoFocus={Boolean(savedText)}
                  editable={!isSaving}
                  inheritedRef={field}
                  key={openedAt}
                  multiline
                  numberOfLines={3}
                  onChangeText={setText}
                  placeholder={t('challenge.diaryEntryModal.placeholder')}
                  scrollEnabled={false}
                  style={styles.field}
                  textAlignVertical="top"
                  value={text ?? ''}
                />
                <LiveText style={[styles.remark, hasFailed && styles.failure]}>
                  {t(hasFailed ? 'challenge.diaryEntryModal.error' : 'challenge.diaryEntryModal.private')}
                </LiveText>
              </>
            ) : (
              <CustomText selectable style={styles.note}>
                {text}
              </CustomText>
            )}
          </ScrollView>
        </View>
      </KeyboardAvoidingView>
    </Modal>
  );
}

/**
 * `beside` has a fixed height and `sheet` takes the rest, which leaves a strip of 100 to press
 * above it. The field does not scroll by itself but grows from 100 upwards, and the page around it
 * scrolls.
 */
const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: 'rgba(0,0,0,0.2)' },
  beside: { height: 100 },
  sheet: { flex: 1, backgroundColor: COLORS.white, borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingTop: 8,
  },
  close: { width: 48, height: 48, justifyContent: 'center' },
  action: { minWidth: 88 },
  scroll: { flex: 1 },
  page: { gap: 12, paddingTop: 8, paddingHorizontal: 16 },
  title: { fontFamily: FONTS.Montserrat[700], fontSize: 27, lineHeight: 34, color: COLORS.liquorice.p100 },
  field: { minHeight: 100, lineHeight: 24 },
  remark: { fontSize: 12, lineHeight: 16, color: COLORS.liquorice.p70 },
  failure: { color: COLORS.strawberry.p100 },
  note: { fontSize: 16, lineHeight: 24, color: COLORS.liquorice.p100 },
});
