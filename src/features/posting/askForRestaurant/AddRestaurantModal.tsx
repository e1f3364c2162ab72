/*
 * Shows a form for a missing restaurant and, once the request has been sent, a confirmation in its
 * place. The text, errors, sending and outcome live in useRestaurantRequest; this component only
 * renders them and passes on typing and presses. It also keeps the focused field above the
 * keyboard: a field reports its lower edge on focus, and the scroll view uses that number when its
 * height changes. Both the header's back button and the confirmation's button leave through the
 * same close function.
 */
import { useEffect, useRef } from 'react';
import { KeyboardAvoidingView, type LayoutChangeEvent, type ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { ErrorLine } from '@/components/forms/ErrorLine';
import { FieldsScroll } from '@/components/forms/FieldsScroll';
import { Header } from '@/components/Header';
import { HeaderBack } from '@/components/HeaderBack';
import { ModalActionButtonContainer } from '@/components/ModalActionButtonContainer';
import { useTapBack } from '@/components/useTapBack';
import { useTranslation } from '@/i18n/i18n';
import { useScreenEdges } from '@/platform/tabBarBelow';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { FramedField } from './FramedField';
import { RequestSent } from './RequestSent';
import { useRestaurantRequest } from './useRestaurantRequest';

/**
 * The required fields, in the order shown. field is the key in wanted and errors, and name starts
 * the translation keys: restaurantCity gives restaurantCityLabel and restaurantCityPlaceholder.
 * The remarks are optional and have no error, so they are rendered separately.
 */
const fields = [
  { field: 'restName', name: 'restaurantName' },
  { field: 'restAddress', name: 'restaurantAddress' },
  { field: 'restCity', name: 'restaurantCity' },
  { field: 'restCountry', name: 'restaurantCountry' },
] as const;

/** The form that asks the moderators to add a restaurant. */
export function AddRestaurantModal() {
  const { t } = useTranslation('addRestaurant');
  // isComplete only sets the look of the submit button. Pressing it with fields missing must still
  // reach submit, which then shows what is required.
  const { wanted, errors, fill, isComplete, submit, isSending, outcome } = useRestaurantRequest();
  const close = useTapBack({ screen: screens.postNewRestaurant, previousScreen: screens.postSelectRestaurant });
  const form = useRef<ScrollView>(null);
  // A ref, since noting the focus needs no new render. With a lower edge at 420 and 300 of height
  // left, the form scrolls to 120; with an edge at 200 it stays at 0.
  const focusedBottom = useRef(0);
  const edges = useScreenEdges();
  // An effect may return only a cleanup function, so void discards the promise.
  useEffect(() => void sendEvent({ event: EVENT_NAMES.restaurant.viewAddRestaurant }), []);

  const noteFocus = (bottom: number) => {
    focusedBottom.current = bottom;
  };
  /** Called when the keyboard opens and leaves less room for the form. The focused field must stay in view. */
  const showFocusedField = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    form.current?.scrollTo({ y: Math.max(0, focusedBottom.current - layout.height) });

  // wanted still holds the text at this point, so the confirmation can name the restaurant.
  if (outcome === 'done') {
    return (
      <SafeAreaView edges={edges} style={styles.screen}>
        <RequestSent restaurant={wanted.restName} />
        <View style={styles.foot}>
          <ModalActionButtonContainer active height={60} label={t('closeActionButton')} onPress={close} />
        </View>
      </SafeAreaView>
    );
  }
  // KeyboardAvoidingView already makes room for the keyboard, so the scroll view's own inset is
  // off; with both, the space would be counted twice. Problems with the member's name or email
  // appear at the foot because the form has no fields for them. Their list has a fixed order,
  // which makes the index a stable key.
  return (
    <SafeAreaView edges={edges} style={styles.screen}>
      <Header leftComponent={<HeaderBack onPressHandler={close} />} title={t('title')} />
      <KeyboardAvoidingView behavior="padding" style={styles.page}>
        <FieldsScroll
          automaticallyAdjustKeyboardInsets={false}
          contentContainerStyle={styles.form}
          onLayout={showFocusedField}
          ref={form}
        >
          {fields.map(({ field, name }) => (
            <FramedField
              error={errors[field]}
              key={field}
              label={t(`${name}Label`)}
              onChangeText={(text) => fill(field, text)}
              onFocus={noteFocus}
              placeholder={t(`${name}Placeholder`)}
              value={wanted[field]}
            />
          ))}
          <FramedField
            label={t('remarksLabel')}
            multiline
            onChangeText={(text) => fill('remarks', text)}
            onFocus={(bottom) => {
              // Noted as well as scrolled, because the keyboard may open after the focus: the
              // layout change that follows scrolls by the noted edge, and an older one would move
              // the form back to another field.
              noteFocus(bottom);
              form.current?.scrollToEnd();
            }}
            placeholder={t('remarksPlaceholder')}
            style={styles.remarks}
            textAlignVertical="top"
            value={wanted.remarks}
          />
        </FieldsScroll>
        <View style={styles.foot}>
          {[errors.name, errors.email, outcome === 'failed' && t('submitError')].map(
            (problem, index) => problem && <ErrorLine key={index}>{problem}</ErrorLine>,
          )}
          <ModalActionButtonContainer
            active={isComplete}
            height={60}
            isLoading={isSending}
            label={t('submitLabel')}
            onPress={submit}
          />
        </View>
      </KeyboardAvoidingView>
    </SafeAreaView>
  );
}

/**
 * The height of the remarks undoes the fixed 48 of a framed field, so that the input can grow with
 * its text from 100 upwards.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  page: { flex: 1 },
  form: { padding: 16 },
  remarks: { height: 'auto', minHeight: 100, paddingVertical: 12 },
  foot: { padding: 16 },
});
