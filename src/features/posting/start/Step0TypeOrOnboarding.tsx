/*
 * Lets the writer choose the type of a review, and swaps the choice for the explanation within the
 * same screen. A chosen type begins a draft and leads on to the photos, but the function that does
 * so is handed to `ifLoggedIn` together with the token, not called directly. Completing the
 * explanation returns to the choice and marks the explanation as viewed. The header's back button
 * leaves the screen from either view.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { setItem } from '@/app/storage';
import { CustomText } from '@/components/CustomText';
import { DishIcon } from '@/components/icons/DishIcon';
import { ProductIcon } from '@/components/icons/ProductIcon';
import { useTranslation } from '@/i18n/i18n';
import { leaveScreen } from '@/navigation/leaving';
import { ROUTE_NAMES, type ScreenProps } from '@/navigation/routes';
import { ifLoggedIn } from '@/services/ifLoggedIn';
import { handleGalleryPermissions } from '@/services/permissions/handleGalleryPermissions';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { UPDATED_USERS } from '@/state/users/actionTypes';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { PostHeader } from '../public/PostHeader';
import { SelectButton } from '../public/SelectButton';
import { ReviewOnboarding } from './ReviewOnboarding';

const { post, review } = EVENT_NAMES;

/**
 * Events are sent without waiting, so that tracking does not delay a tap or the navigation.
 */
const record = (event: string, data: Record<string, string>) => void sendEvent({ event, data });
const recordStart = () => record(review.initiateCreateReview, { screen_name: screens.createReview });

/** The first step of a new review: is it about a dish or a product? A link explains what reviews are good for. */
export function Step0TypeOrOnboarding({ navigation }: Pick<ScreenProps<'Step0TypeOrOnboarding'>, 'navigation'>) {
  const { t } = useTranslation('post');
  const dispatch = useAppDispatch();
  const viewer = useAppSelector(selectViewer);
  const token = useAppSelector((state) => state.token);
  const [isOnboarding, setIsOnboarding] = useState(false);
  const [onboardingStep, setOnboardingStep] = useState(0);
  /** The draft that was begun here. It keeps its text if its writer comes back to change the type. */
  const begunDraft = useRef<number>(undefined);

  // As an effect event, this can use the current `dispatch` without being a dependency of the
  // effect that calls it. The position is requested without waiting for the answer, and the offer
  // of an unsent draft follows at once.
  const open = useEffectEvent(() => {
    void dispatch(services.location.getPosition());
    dispatch(services.post.offerUnsent('post'));
  });
  useEffect(() => open(), []);
  // Depends on the viewer, so both events are recorded again when the store holds another viewer
  // object, for instance after a login.
  useEffect(() => {
    recordStart();
    record(post.reachReviewStep, { step: 'type' });
  }, [viewer]);

  // Runs `begin` through `ifLoggedIn`, so a visitor gets no draft by tapping a type.
  const selectType = (type: 'dish' | 'product') => {
    const begin = () => {
      // The first call passes undefined and keeps the returned id. If the writer comes back and
      // picks the other type, that id is passed again, so the same draft changes its type instead
      // of a second one being begun.
      begunDraft.current = dispatch(services.post.beginReview(type, begunDraft.current));
      handleGalleryPermissions({
        screen: screens.createReview,
        type: 'post',
        nextScreen: ROUTE_NAMES.STEP_1_SELECT_SOURCE,
      });
    };
    // Photos are the next step, and the server accepts none from visitors.
    dispatch(ifLoggedIn(token, begin));
    // Recorded outside `begin`, so the choice of a visitor who is sent to log in counts too.
    record(post.selectType, { type });
  };

  const completeOnboarding = () => {
    // Later completions skip both writes, since the viewer already carries the flag.
    if (!viewer.viewedPostOnboarding) {
      void setItem('viewedPostOnboarding', true);
      // Storage keeps the flag on the device, while this updates the viewer in the store. A
      // visitor has no `_id` under which it could be filed.
      if (viewer._id) dispatch({ type: UPDATED_USERS, _id: viewer._id, value: { viewedPostOnboarding: true } });
    }
    record(post.completeOnboarding, { screen_name: screens.reviewPost });
    setIsOnboarding(false);
    // The choice is showing again, which counts as another start for a logged-in viewer.
    if (viewer._id) recordStart();
  };

  // From the explanation this records two events, first the dismissal and then the discarded
  // review, because it does not return to the choice but leaves altogether.
  const goBack = () => {
    if (isOnboarding) record(post.dismissOnboarding, { screen_name: screens.reviewPost });
    record(review.discardCreateReview, { source_step: 'type' });
    leaveScreen(navigation);
  };

  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <PostHeader handleBack={goBack} showBackButton title={viewer._id ? t('postHeader') : ''} />
      {isOnboarding ? (
        <ReviewOnboarding onComplete={completeOnboarding} onStep={setOnboardingStep} step={onboardingStep} />
      ) : (
        <ScrollView contentContainerStyle={styles.choices}>
          <SelectButton
            explanation={t('selectType.dishExplain')}
            handlePress={() => selectType('dish')}
            Icon={DishIcon}
            name={t('selectType.dish')}
            type="dish"
          />
          <SelectButton
            explanation={t('selectType.productExplain')}
            handlePress={() => selectType('product')}
            Icon={ProductIcon}
            name={t('selectType.product')}
            type="product"
          />
          <Pressable accessibilityRole="button" onPress={() => setIsOnboarding(true)} style={styles.link}>
            <CustomText style={styles.linkText}>{t('selectType.whyReview')}</CustomText>
          </Pressable>
        </ScrollView>
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  choices: { paddingHorizontal: 16, paddingBottom: 24 },
  link: { minHeight: 44, alignSelf: 'center', justifyContent: 'center', marginTop: 16, paddingHorizontal: 16 },
  linkText: { fontFamily: FONTS.Montserrat[600], textAlign: 'center', color: COLORS.tangerine.p100 },
});
