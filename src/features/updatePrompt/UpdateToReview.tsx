/*
 * Asks people to update the app, with a picture, a title and a button, and offers a way out at the
 * top left. The update button opens a store address from config and leaves the screen where it is,
 * so people who come back from the store find it still open. Only the close button goes through
 * leaveScreen.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { openWebAddress } from '@/app/utils/links';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { CloseIcon } from '@/components/icons/CloseIcon';
import { useTranslation } from '@/i18n/i18n';
import { leaveScreen } from '@/navigation/leaving';
import type { ScreenProps } from '@/navigation/routes';
import { device } from '@/platform/device';

import { UpdatePicture } from './UpdatePicture';

const openAppStore = () => {
  const { iOSLink, androidLink } = config.app;
  // The system is read at the press, and any value other than 'ios' gets the Android link. Nothing
  // waits for the promise, so the press handler returns at once.
  void openWebAddress(device.os === 'ios' ? iOSLink : androidLink, { alsoStores: true });
};

/** Shown when the app is too old for writing reviews. The button leads to the phone's app store. */
export function UpdateToReview({ navigation }: Pick<ScreenProps<'UpdateToReview'>, 'navigation'>) {
  const { t } = useTranslation();
  return (
    <SafeAreaView style={styles.screen}>
      <Pressable
        accessibilityLabel={t('moreActions.close')}
        accessibilityRole="button"
        onPress={() => leaveScreen(navigation)}
        style={styles.close}
      >
        <CloseIcon height={24} width={24} />
      </Pressable>
      <View style={styles.middle}>
        <UpdatePicture />
        <CustomText style={styles.title}>{t('updateToReview.title')}</CustomText>
        <Button onPress={openAppStore} text={t('updateToReview.updateButton')} />
      </View>
    </SafeAreaView>
  );
}

/**
 * The larger bottom padding lifts the centred content by (72 - 24) / 2 = 24 above the middle of
 * the space under the close button.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  close: { width: 56, height: 48, paddingLeft: 16, justifyContent: 'center' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, paddingBottom: 72 },
  title: {
    marginVertical: 24,
    fontFamily: FONTS.Montserrat[600],
    fontSize: 20,
    lineHeight: 28,
    textAlign: 'center',
  },
});
