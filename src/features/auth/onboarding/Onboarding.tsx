import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { Button } from '@/components/Button';
import { showFlashMessage } from '@/components/flash/showFlashMessage';
import { Loading } from '@/components/Loading';
import { Retry } from '@/components/Retry';
import { useTranslation } from '@/i18n/i18n';
import { ROUTE_NAMES, type ScreenProps } from '@/navigation/routes';
import { useGetInterestsQuery } from '@/services/queries';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { InterestRecord } from '@/state/records/interest';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { InterestCard } from './InterestCard';
import { paramsForTags } from './interests';
import { OnboardingFrame } from './OnboardingFrame';
import { saveInterests } from './saveInterests';
import { toggled } from './toggled';

const noInterests: InterestRecord[] = [];

/** Asks a new member what they care about. */
export function Onboarding({ navigation }: Pick<ScreenProps<'Onboarding'>, 'navigation'>) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const language = useAppSelector(selectDeviceLanguage);
  const { data: interests = noInterests, isFetching, isError, refetch } = useGetInterestsQuery({ language });
  const [selection, setSelection] = useState<string[]>([]);
  const [isSaving, setIsSaving] = useState(false);

  useEffect(() => {
    const data = { screen_name: ROUTE_NAMES.ONBOARDING_INTERESTS };
    void sendEvent({ event: EVENT_NAMES.onboarding.viewInterests, data });
  }, []);

  const submit = async () => {
    void sendEvent({
      event: EVENT_NAMES.onboarding.submitInterests,
      data: { interests: selection, screen_name: ROUTE_NAMES.ONBOARDING_INTERESTS },
    });
    const chosen = interests.filter(({ normalizedName }) => selection.includes(normalizedName));
    setIsSaving(true);
    try {
      await dispatch(saveInterests(chosen.map(({ id }) => id)));
    } catch {
      // Continue anyway: "Back" on the next screen leads here for another try.
      showFlashMessage({ backgroundColor: COLORS.hint, message: t('editProfile.errors.updateDetailsError') });
    }
    setIsSaving(false);
    navigation.navigate('OnboardingTags', paramsForTags(interests, selection));
  };

  return (
    <OnboardingFrame texts="interests">
      {isFetching && <Loading color={COLORS.tangerine.p100} size={40} />}
      {isError && !isFetching && <Retry retry={() => void refetch()} />}
      <View style={styles.cards}>
        {interests.map((interest) => (
          <InterestCard
            interest={interest}
            isSelected={selection.includes(interest.normalizedName)}
            key={interest.id}
            onPress={() => setSelection(toggled(selection, interest.normalizedName))}
          />
        ))}
      </View>
      <Button loading={isSaving} onPress={submit} text={t('onboarding.interests.submitButton')} />
    </OnboardingFrame>
  );
}

const styles = StyleSheet.create({
  cards: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    // Otherwise phones stretch the cards, which have an `aspectRatio`.
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    rowGap: 16,
    marginBottom: 32,
  },
});
