import { Controller, useForm } from 'react-hook-form';
import { Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { ErrorLine } from '@/components/forms/ErrorLine';
import { FormScroll } from '@/components/forms/FormScroll';
import { OutlinedInput } from '@/components/forms/OutlinedInput';
import { FullWidthRoundButton } from '@/components/FullWidthRoundButton';
import { Header } from '@/components/Header';
import { ChevronLeftIcon } from '@/components/icons/ChevronLeftIcon';
import { useTranslation } from '@/i18n/i18n';
import { leaveScreen } from '@/navigation/leaving';
import { NavigationService } from '@/navigation/NavigationService';
import { ROUTE_NAMES, type ScreenProps } from '@/navigation/routes';
import { dialogs } from '@/platform/dialogs';
import { sendEvent } from '@/tracking/analytics';

/** Shown where selling is not open yet: asks people what they would like to sell. */
export function CreateListingComingSoon({ navigation }: Pick<ScreenProps<'CreateListingComingSoon'>, 'navigation'>) {
  const { t } = useTranslation('salesPost.comingSoon');
  const { control, handleSubmit } = useForm({ defaultValues: { sellSomething: '' }, mode: 'all' });

  const submit = handleSubmit(({ sellSomething: text }) => {
    if (!navigation.isFocused()) return;
    dialogs.dismissKeyboard();
    void sendEvent({ event: 'submit marketplace interest', data: { text } });
    NavigationService.close(ROUTE_NAMES.LISTING_COMING_SOON);
    const params = { screen: 'Marketplace', params: { showInterestSubmittedToast: true } } as const;
    NavigationService.navigate({ name: 'MarketplaceTab', params });
  });

  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header
        leftComponent={
          <Pressable
            accessibilityLabel="back button"
            accessibilityRole="button"
            onPress={() => leaveScreen(navigation)}
            style={styles.back}
          >
            <ChevronLeftIcon height={32} width={32} />
          </Pressable>
        }
      />
      <FormScroll contentContainerStyle={styles.content}>
        <CustomText accessibilityRole="header" style={styles.title}>
          {t('title')}
        </CustomText>
        <CustomText style={styles.text}>{t('subText1')}</CustomText>
        <CustomText style={styles.text}>{t('subText2')}</CustomText>
        <Controller
          control={control}
          name="sellSomething"
          render={({ field: { onChange, ...field }, fieldState: { invalid } }) => (
            <View>
              <OutlinedInput
                {...field}
                activeOutlineColor={COLORS.tangerine.p100}
                label={t('inputPlaceholder')}
                onChangeText={onChange}
                outlineColor={invalid ? COLORS.strawberry.p100 : COLORS.liquorice.p100}
                testID="sell-something-input"
              />
              <ErrorLine>{invalid ? 'Required' : ''}</ErrorLine>
            </View>
          )}
          rules={{ required: true }}
        />
        <FullWidthRoundButton onPress={submit} text={t('submit')} />
      </FormScroll>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  back: { width: 48, height: 48, justifyContent: 'center' },
  content: { gap: 16, padding: 16 },
  title: { fontFamily: FONTS.Montserrat[700], fontSize: 24, lineHeight: 32 },
  text: { fontSize: 16, lineHeight: 24 },
});
