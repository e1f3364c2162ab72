import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { capitalizeString } from '@/app/utils/text';
import { CustomText } from '@/components/CustomText';
import { ErrorLine } from '@/components/forms/ErrorLine';
import { FormScroll } from '@/components/forms/FormScroll';
import { useUnsaved } from '@/components/forms/useUnsaved';
import { LiveText } from '@/components/LiveText';
import { useTranslation } from '@/i18n/i18n';
import type { TextKey } from '@/i18n/textKeys';
import type { ScreenProps } from '@/navigation/routes';
import { users } from '@/services/users';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { categories, events, screens } from '@/tracking/vocabulary';

import { FormScreen } from '../FormScreen';
import { SubmitControl } from '../SubmitControl';
import { useSaving } from '../useSaving';
import { FieldInput } from './FieldInput';
import { BIO_LIMIT, normalized, problemOf, type TextField, textFieldOf, websiteProblemOf } from './fieldRules';
import { saveField } from './saveField';
import { useNameCheck } from './useNameCheck';

const screen = screens.editProfileField;
const wayBack = { screen, previousScreen: screens.editProfile };

function useTitle(field: TextField): string {
  const { t } = useTranslation('editProfile');
  return field === 'description' ? t('bio') : capitalizeString(t(`profileFields.${field}`));
}

/** The code with which an ambassador invites people. It is made from their user name. */
function ReferralCode({ code }: { code: string }) {
  const { t } = useTranslation('editProfile');
  return (
    <View style={styles.code}>
      <CustomText style={styles.label}>{t('referralCode')}</CustomText>
      <CustomText numberOfLines={1} style={styles.codeBox}>
        {code}
      </CustomText>
    </View>
  );
}

function Editor({ field }: { field: TextField }) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const title = useTitle(field);
  const { [field]: current = '', referralCode = '' } = useAppSelector(selectViewer);
  /** Undefined until something is typed; until then, the field shows the saved text. */
  const [typed, setTyped, endSave] = useUnsaved<string | undefined>(field, undefined);
  const [saveProblem, setSaveProblem] = useState<TextKey>();
  const [refusals, setRefusals] = useState(0);

  const value = typed ?? current;
  const isChanged = value !== current;
  const typingProblem = isChanged ? problemOf(field, value) : undefined;
  const isName = field === 'username';
  const availability = useNameCheck(isName && isChanged && !typingProblem ? value : undefined, refusals);
  const isNameFree = availability === 'free';
  const isChecking = isName && isChanged && !typingProblem && !availability;
  const takenProblem = availability === 'taken' ? 'editProfile.errors.usernameTaken' : undefined;
  // If a save that seemed to fail has succeeded after all, `isChanged` is false by now, and its error disappears.
  const problem = typingProblem ?? takenProblem ?? (isChanged ? saveProblem : undefined);
  const canSave = isChanged && !typingProblem && availability !== 'taken' && !isChecking;

  const save = async () => {
    const isSaved = await dispatch(saveField(field, value.trim()));
    endSave(isSaved);
    if (isSaved) setTyped(undefined);
    // After a refused user name, `updateUsername` has already shown an alert.
    else if (isName) setRefusals((count) => count + 1);
    else setSaveProblem('editProfile.errors.updateError');
    return isSaved;
  };
  const { status, startSaving } = useSaving({
    field,
    save,
    failure: isName ? undefined : t('editProfile.errors.updateError'),
  });

  const submit = () => {
    const websiteProblem = field === 'website' ? websiteProblemOf(value) : undefined;
    setSaveProblem(websiteProblem);
    if (canSave && !websiteProblem && status === 'editing') startSaving();
  };
  const change = (text: string) => {
    setSaveProblem(undefined);
    setTyped(normalized(field, text));
  };

  return (
    <FormScreen
      {...wayBack}
      hasChanges={isChanged && status === 'editing'}
      submit={
        <SubmitControl
          isActive={canSave}
          label={t('app.update')}
          onPress={submit}
          // The button is also busy while the server checks a user name.
          status={isChecking ? 'saving' : status}
        />
      }
      title={title}
    >
      <FormScroll contentContainerStyle={styles.content}>
        <CustomText style={styles.label}>
          {title}
          {field === 'description' && <CustomText style={styles.soft}>{` (${value.length}/${BIO_LIMIT})`}</CustomText>}
        </CustomText>
        {isName && <CustomText style={styles.note}>{t('editProfile.subtitle')}</CustomText>}
        <FieldInput
          editable={status === 'editing'}
          field={field}
          hasError={problem !== undefined}
          isValid={isNameFree}
          label={title}
          onChange={change}
          value={value}
        />
        {isNameFree && !problem ? (
          <LiveText style={styles.valid}>Valid</LiveText>
        ) : (
          <ErrorLine>{problem && t(problem)}</ErrorLine>
        )}
        {isName && referralCode !== '' && (!isChanged || isNameFree) && (
          <ReferralCode code={isChanged ? value.toUpperCase() : referralCode} />
        )}
      </FormScroll>
    </FormScreen>
  );
}

/** The screen on which a member changes one text of their profile. */
export function EditProfileField({ route }: Pick<ScreenProps<'EditProfileField'>, 'route'>) {
  const dispatch = useAppDispatch();
  const field = textFieldOf(route.params?.type);
  const title = useTitle(field);
  const { _id: userId, influencer } = useAppSelector(selectViewer);

  const open = useEffectEvent(() => {
    const event = [screen, categories.navigation, events.navigation.reached({ screen })].join('_');
    void sendEvent({ event, data: { type: field } });
    if (userId && influencer) void dispatch(users.fetchAmbassador({ userId }));
  });
  useEffect(() => open(), []);

  if (userId) return <Editor field={field} key={`${userId} ${field}`} />;
  return <FormScreen {...wayBack} title={title} />;
}

const styles = StyleSheet.create({
  content: { padding: 16 },
  label: { marginBottom: 8, fontFamily: FONTS.Montserrat[600], fontSize: 14, lineHeight: 20 },
  soft: { color: COLORS.liquorice.p70 },
  note: { marginTop: -4, marginBottom: 12, fontSize: 12, lineHeight: 16, color: COLORS.liquorice.p70 },
  valid: {
    minHeight: 20,
    marginBottom: 8,
    paddingTop: 4,
    paddingHorizontal: 12,
    fontSize: 12,
    color: COLORS.teal.p100,
  },
  code: { marginTop: 16 },
  codeBox: {
    padding: 12,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: COLORS.liquorice.p20,
    color: COLORS.liquorice.p100,
  },
});
