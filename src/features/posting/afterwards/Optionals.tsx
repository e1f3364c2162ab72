/*
 * Collects a price, cuisines and a level of friendliness for a restaurant and hands them to the
 * page that opened it. The answers live in this component's state until the submit button gathers
 * those that were given. The cuisines are chosen on another screen, which receives the setter and
 * so writes straight into this state. Closing drops the answers.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { CustomText } from '@/components/CustomText';
import { FormScroll } from '@/components/forms/FormScroll';
import { Header } from '@/components/Header';
import { Heading } from '@/components/Heading';
import { CloseIcon } from '@/components/icons/CloseIcon';
import { ModalActionButtonContainer } from '@/components/ModalActionButtonContainer';
import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { useOnePress } from '@/components/useOnePress';
import { useTranslation } from '@/i18n/i18n';
import { joinWords } from '@/i18n/joinWords';
import { leaveScreen } from '@/navigation/leaving';
import { NavigationService } from '@/navigation/NavigationService';
import type { ScreenProps } from '@/navigation/routes';
import { useAppSelector } from '@/state/hooks';
import type { CategoryRecord } from '@/state/records/category';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { categories as kinds, events, options, screens } from '@/tracking/vocabulary';

import { CuisineLine } from './CuisineLine';
import { Friendliness } from './Friendliness';
import { PriceRange } from './PriceRange';
import { Question } from './Question';

/**
 * Questions about a restaurant, opened from its page ("Tell us more about this place"). The page passes
 * `submitOptionals`, which sends the answers.
 */
export function Optionals({ navigation, route }: ScreenProps<'Optionals'>) {
  // The screen can be opened without parameters; the name is then empty and there is nothing to
  // call on submit.
  const { name = '', submitOptionals, entity_type, entity_id } = route.params ?? {};
  const { t } = useTranslation();
  // The cuisine line waits for the categories, while the other questions can be answered at once.
  const isLoading = useAppSelector(({ categories }) => categories.index.isLoading);
  const [price, setPrice] = useState<string>();
  const [cuisines, setCuisines] = useState<CategoryRecord[]>([]);
  const [friendliness, setFriendliness] = useState<number>();

  useEffect(() => {
    void sendEvent({ event: EVENT_NAMES.tellUsMore.viewtellUsMore, data: { entity_type, entity_id } });
  }, [entity_type, entity_id]);

  const close = () => {
    void sendEvent({ event: EVENT_NAMES.navigation.closeModal, data: { screen_name: screens.restaurant } });
    leaveScreen(navigation);
    // In React Native, `true` from a back handler means that the press has been dealt with, so the
    // system does not go back a second time.
    return true;
  };
  useAndroidBackButton(close);

  const [submit, isSending] = useOnePress(async () => {
    // Unanswered questions leave no key at all, since spreading `undefined` or `false` adds
    // nothing. Friendliness is compared with `undefined` because 0 is a valid answer, the first
    // level: choosing only that gives `{ type: 0 }`.
    const answers = {
      ...(price && { price }),
      ...(cuisines.length > 0 && { tags: cuisines.map(({ title }) => title) }),
      ...(friendliness !== undefined && { type: friendliness }),
    };
    // Submitting without answers does the same as the close button: it sends the close event, and
    // neither the submit event nor a request to the page.
    if (Object.keys(answers).length === 0) {
      close();
      return;
    }
    const button = events.action.buttonPressed({ type: options.types.restaurant, event: options.actions.submit });
    void sendEvent({ event: `${screens.optionals}_${kinds.action}_${button}` });
    // The screen closes only if the page reports success with a truthy result. Otherwise it stays
    // open with the answers intact, so that the member can press again.
    if (await submitOptionals?.(answers)) leaveScreen(navigation);
  });
  const pickCuisines = () => {
    // The current choice goes along with the setter, so the picker can start from it. Whatever it
    // passes to `updateCuisines` replaces the whole list.
    const params = { from: 'restaurant', updateCuisines: setCuisines, cuisines };
    NavigationService.navigate({ name: 'Cuisines', key: 'Cuisines', params });
    const button = events.navigation.buttonPressed({ screen: screens.cuisines });
    void sendEvent({ event: `${screens.optionals}_${kinds.navigation}_${button}` });
  };

  return (
    <SafeAreaView style={styles.screen}>
      <Header
        leftComponent={
          <Pressable accessibilityLabel="close" accessibilityRole="button" onPress={close} style={styles.close}>
            <CloseIcon height={24} width={24} />
          </Pressable>
        }
        rightComponent={<View />}
        screen={screens.optionals}
      />
      <FormScroll contentContainerStyle={styles.questions}>
        <Heading label={joinWords(t('post.optionals.tellUsMoreAbout'), name)} />
        <Question label={t('post.optionals.categorise')}>
          {isLoading ? (
            <CustomText>{t('app.loading')}</CustomText>
          ) : (
            <CuisineLine cuisines={cuisines} onPress={pickCuisines} />
          )}
        </Question>
        <Friendliness friendliness={friendliness} onChoose={setFriendliness} />
        <PriceRange
          color={config.colors.darkGrey}
          onChoose={setPrice}
          price={price}
          question={t('post.optionals.price')}
        />
        <ModalActionButtonContainer active isLoading={isSending} label={t('app.submit')} onPress={submit} />
      </FormScroll>
    </SafeAreaView>
  );
}

/**
 * The close button measures 48 by 48 around an icon of 24, which makes it easier to hit.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  close: { width: 48, height: 48, justifyContent: 'center' },
  questions: { gap: 24, padding: 16 },
});
