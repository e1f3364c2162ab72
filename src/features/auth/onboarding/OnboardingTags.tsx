import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { Loading } from '@/components/Loading';
import { Retry } from '@/components/Retry';
import { useTranslation } from '@/i18n/i18n';
import { ROUTE_NAMES, type ScreenProps } from '@/navigation/routes';
import { useGetInterestsQuery } from '@/services/queries';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { finishOnboarding } from './finishOnboarding';
import { hashtagsOf } from './interests';
import { OnboardingFrame } from './OnboardingFrame';
import { toggled } from './toggled';

const noTags: string[] = [];

/** Asks a new member which hashtags to follow. The hashtags of their interests are selected from the start. */
export function OnboardingTags({ navigation, route }: ScreenProps<'OnboardingTags'>) {
  const {
    selectedInterests = noTags,
    exploreInterests = [],
    uniqueTags = noTags,
    selectedUniqueTags = noTags,
  } = route.params ?? {};
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const language = useAppSelector(selectDeviceLanguage);
  // If the previous screen could not load the interests, it has passed on no hashtags.
  const interests = useGetInterestsQuery({ language }, { skip: uniqueTags.length > 0 });
  const tags = uniqueTags.length > 0 ? uniqueTags : hashtagsOf(interests.data ?? []);
  const [selection, setSelection] = useState(selectedUniqueTags);
  const [suggested, setSuggested] = useState(selectedUniqueTags);

  // The member has gone back and chosen other interests.
  if (suggested !== selectedUniqueTags) {
    setSuggested(selectedUniqueTags);
    setSelection(selectedUniqueTags);
  }

  const toggle = (hashtag: string) => {
    void sendEvent({
      event: EVENT_NAMES.onboarding.tapHashtag,
      data: {
        screen_name: ROUTE_NAMES.ONBOARDING_HASHTAGS,
        hashtag,
        is_hashtag_selected: !selection.includes(hashtag),
      },
    });
    setSelection(toggled(selection, hashtag));
  };

  return (
    <OnboardingFrame texts="hashtags">
      {interests.isFetching && <Loading color={COLORS.tangerine.p100} size={40} />}
      {interests.isError && !interests.isFetching && <Retry retry={() => void interests.refetch()} />}
      <View style={styles.chips}>
        {tags.map((hashtag) => (
          <Chip
            hashtag={hashtag}
            isSelected={selection.includes(hashtag)}
            key={hashtag}
            onPress={() => toggle(hashtag)}
          />
        ))}
      </View>
      <Button
        onPress={() => dispatch(finishOnboarding({ selection, selectedInterests, exploreInterests }))}
        text={t('onboarding.hashtags.submitButton')}
      />
      <Button
        onPress={() => navigation.navigate('Onboarding')}
        size="small"
        style={styles.back}
        text={t('onboarding.hashtags.backButton')}
        type="text"
      />
    </OnboardingFrame>
  );
}

interface ChipProps {
  hashtag: string;
  isSelected: boolean;
  onPress: () => void;
}

const Chip = ({ hashtag, isSelected, onPress }: ChipProps) => (
  <Pressable
    accessibilityRole="checkbox"
    aria-checked={isSelected}
    onPress={onPress}
    style={[styles.chip, isSelected && styles.selectedChip]}
  >
    <CustomText numberOfLines={1} style={[styles.hashtag, isSelected && styles.selectedHashtag]}>
      {`#${hashtag}`}
    </CustomText>
  </Pressable>
);

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 13, marginBottom: 32 },
  chip: {
    maxWidth: '100%',
    height: 42,
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: COLORS.white,
    borderColor: COLORS.liquorice.p40,
    borderRadius: 16,
    borderWidth: 1,
  },
  selectedChip: { backgroundColor: COLORS.tangerine.p100, borderColor: COLORS.tangerine.p100 },
  hashtag: {
    fontFamily: FONTS.Montserrat[600],
    fontSize: 17,
    lineHeight: 22,
    letterSpacing: 0.16,
    color: COLORS.black,
  },
  selectedHashtag: { color: COLORS.white },
  back: { alignSelf: 'center', marginTop: 16, backgroundColor: 'transparent' },
});
