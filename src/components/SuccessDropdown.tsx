/*
 * Shows that a profile field was saved and announces it to screen readers. The message consists of
 * a bold part that names the field and an ending in normal weight, and both parts are joined again
 * for the announcement.
 */
import { StyleSheet, View } from 'react-native';

import { FONTS } from '@/app/constants/fonts';
import type { LanguageCode } from '@/app/constants/languageCodes';
import { COPY, type Copy } from '@/i18n/copy';
import { useTranslation } from '@/i18n/i18n';

import { CustomText } from './CustomText';
import { BannerCard } from './flash/BannerCard';
import { SuccessIcon } from './icons/SuccessIcon';
import { useAnnouncement } from './useAnnouncement';

export interface SavedField {
  /**
   * A key and not a text: the name to show is looked up in the copy of the given language.
   */
  field: keyof Copy['editProfile']['profileFields'];
  /**
   * Selects the copy for the field's name and for the ending of the message.
   */
  language?: LanguageCode;
}

/** The content of a flash message: a field of the viewer's profile was saved. */
export function SuccessDropdown({ field, language = 'en' }: SavedField) {
  const { t } = useTranslation();
  const { profileFields, updateSuccess2 } = COPY[language].editProfile;
  const saved = t('editProfile.updateSuccess', { field: profileFields[field] });
  // The two parts are joined without a space, here as on the screen, so `updateSuccess2` has to
  // begin with any space or punctuation it needs.
  useAnnouncement(saved + updateSuccess2);
  return (
    <BannerCard style={styles.card}>
      <View style={styles.sign}>
        <SuccessIcon size={38} />
      </View>
      <CustomText numberOfLines={2} style={styles.message}>
        <CustomText style={styles.bold}>{saved}</CustomText>
        {updateSuccess2}
      </CustomText>
    </BannerCard>
  );
}

const styles = StyleSheet.create({
  card: { height: 70, paddingHorizontal: 8 },
  sign: { flex: 1, alignItems: 'center' },
  message: { flex: 8, paddingLeft: 8 },
  bold: { fontFamily: FONTS.Montserrat[600] },
});
