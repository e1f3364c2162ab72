/*
 * Shows the viewer's profile as rows and lets the member change it. The rows read the viewer from
 * the store, so a saved value appears without local copies. Text fields open a screen of their
 * own, while the home country and the email switch are saved from here through `saveChoice`. The
 * push switch stands apart: `usePushSwitch` takes its state from the phone's permission. On
 * mounting, `Profile` reads the record again and, for influencers, fetches the ambassador data.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { capitalizeString } from '@/app/utils/text';
import { showFailure } from '@/components/flash/showFailure';
import { FormScroll } from '@/components/forms/FormScroll';
import { Heading } from '@/components/Heading';
import { anywhere } from '@/components/location/anywhere';
import { ChangeLocation } from '@/components/location/ChangeLocation';
import { i18n } from '@/i18n/i18n';
import { useTexts } from '@/i18n/useTexts';
import { ROUTE_NAMES } from '@/navigation/routes';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { handleGalleryPermissions } from '@/services/permissions/handleGalleryPermissions';
import { omittedInProfileForm, useGetUserQuery } from '@/services/queries';
import { users } from '@/services/users';
import { countriesObj } from '@/state/countries';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { getEntry } from '@/state/getEntry';
import type { ViewerRecord } from '@/state/records/user';
import type { AppThunk } from '@/state/types';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { categories, events, screens } from '@/tracking/vocabulary';

import { FormScreen } from '../FormScreen';
import { labelOfIdentity } from '../public/identities';
import { type EditedField, saveProfileField, trackSubmission } from '../saveProfileField';
import { ProfileRow } from './ProfileRow';
import { SwitchRow } from './SwitchRow';
import { UpdateProfilePhotoButton } from './UpdateProfilePhotoButton';
import { usePushSwitch } from './usePushSwitch';

const screen = screens.editProfile;

/** Saves a choice at once. If that fails, the row shows the old value again, and a message says so. */
const saveChoice =
  <Field extends EditedField>(field: Field, value: ViewerRecord[Field]): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // Sent before the save, so analytics counts the attempt even if it fails. Turning the emails
    // on sends `{ receivesEmails: true }`.
    trackSubmission(screen, { [field]: value });
    // The result is also false if there is no member token: then the log-in opens, and the message
    // below appears as well.
    const isSaved = await dispatch(saveProfileField(field, value));
    // A thunk cannot use hooks, so the text comes from `i18n` directly, at the moment of the
    // failure.
    if (!isSaved) showFailure(i18n.t('editProfile.errors.updateError'));
  };

/**
 * `void` drops the result of `sendEvent`. This also matters to the effect in `EditProfile`, which
 * returns what this function returns: React would take anything but undefined for a clean-up
 * function.
 */
const trackNavigation = (event: string) => void sendEvent({ event: [screen, categories.navigation, event].join('_') });

/** The rows that everybody can see on the viewer's profile. */
function PublicRows() {
  const texts = useTexts().editProfile;
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const viewer = useAppSelector(selectViewer);
  // Set by a press on the home row and cleared by the dialog itself, which stays mounted and only
  // changes its `visible` prop.
  const [changeLocationActive, setChangeLocationActive] = useState(false);
  const { username, referralCode, name, identity, homeCountryCode = '', website, description } = viewer;
  // For a code without an entry, the row shows the name of `anywhere`, and the dialog gets an
  // empty code instead of the unknown one.
  const country = getEntry(countriesObj, homeCountryCode);

  // Returns a handler, so calling `edit` while rendering does not navigate yet. The type is the
  // field's name in the record, not its label: the bio row passes `description`.
  const edit = (type: string) => () => navigation.navigate('EditProfileField', { type });
  return (
    <>
      <ProfileRow
        label={texts.username}
        onPress={edit('username')}
        placeholder={texts.placeholders.username}
        value={username}
      />
      {referralCode && <ProfileRow hint={texts.subtitle} label={texts.referralCode} value={referralCode} />}
      <ProfileRow label={texts.name} onPress={edit('name')} placeholder={texts.placeholders.name} value={name} />
      <ProfileRow
        label={texts.identity}
        onPress={() => navigation.navigate('Identity')}
        placeholder={texts.placeholders.identity}
        value={capitalizeString(labelOfIdentity(identity, texts.identities))}
      />
      <ProfileRow
        label={texts.home}
        onPress={() => setChangeLocationActive(true)}
        value={country?.name ?? anywhere.name}
      />
      <ProfileRow
        label={texts.website}
        onPress={edit('website')}
        placeholder={texts.placeholders.website}
        value={website}
      />
      <ProfileRow
        label={texts.bio}
        numberOfLines={4}
        onPress={edit('description')}
        placeholder={texts.placeholders.bio}
        value={description}
      />
      <ChangeLocation
        changeCountryCode={({ countryCode }) => void dispatch(saveChoice('homeCountryCode', countryCode))}
        countryCode={country ? homeCountryCode : ''}
        handleModalActive={() => setChangeLocationActive(false)}
        screen={screen}
        visible={changeLocationActive}
      />
    </>
  );
}

/** The rows that other members do not see. */
function PersonalRows() {
  const texts = useTexts().editProfile;
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  // A record without this field shows the switch as off. The switch has no state of its own, so it
  // follows the store whether a save succeeds or fails.
  const { email, receivesEmails = false } = useAppSelector(selectViewer);
  const push = usePushSwitch();

  // The two switches take different paths: the first changes this phone's notifications through
  // the hook, the second a field of the profile through `saveChoice`. The email address is not
  // edited here; its row opens the feedback form.
  return (
    <>
      <SwitchRow isOn={push.isOn} label={texts.pushNotification} onChange={push.change} text={texts.notificationMsg} />
      <ProfileRow
        hint={texts.changeEmailHint}
        label={texts.email}
        onPress={() => navigation.push('FeedbackModal')}
        placeholder={texts.placeholders.email}
        testID="editProfileEmail"
        value={email}
      />
      <SwitchRow
        isOn={receivesEmails}
        onChange={(next) => void dispatch(saveChoice('receivesEmails', next))}
        text={texts.emailMsg}
      />
    </>
  );
}

/**
 * Separate from `EditProfile`, so that its query and effects start only once `FormScreen` renders
 * its children.
 */
function Profile() {
  const texts = useTexts().editProfile;
  const dispatch = useAppDispatch();
  const viewer = useAppSelector(selectViewer);
  const avatarStatus = useAppSelector((state) => state.users.avatarStatus);

  const { _id: userId = '', influencer } = viewer;
  // Another phone may have changed the profile since it was last read.
  useGetUserQuery({ id: userId, excludeFields: omittedInProfileForm }, { refetchOnMountOrArgChange: true });
  // As an effect event, it reads the current id and `influencer` without making them dependencies
  // of the effect below.
  const fetchReferralCode = useEffectEvent(() => {
    if (userId && influencer) void dispatch(users.fetchAmbassador({ userId }));
  });
  // The empty list ties the fetch to mounting: if `influencer` becomes true later, nothing is
  // fetched until the screen mounts again.
  useEffect(() => fetchReferralCode(), []);

  const goToUploadAvatar = () => {
    // The photo button stays pressable during an upload, so this is what keeps a second one from
    // starting. Such a press is not tracked either.
    if (avatarStatus.isLoading) return;
    handleGalleryPermissions({ screen, type: 'avatar', nextScreen: ROUTE_NAMES.EDIT_PROFILE });
    trackNavigation(events.navigation.buttonPressed({ screen: screens.editAvatar }));
  };

  return (
    <FormScroll contentContainerStyle={styles.content}>
      <UpdateProfilePhotoButton avatarStatus={avatarStatus} goToUploadAvatar={goToUploadAvatar} viewer={viewer} />
      <PublicRows />
      <View style={styles.section}>
        <Heading label={texts.personalInformation} subtitle={texts.notShared} />
      </View>
      <PersonalRows />
    </FormScroll>
  );
}

/** The viewer's own profile data, and the ways to change it. */
export function EditProfile() {
  const texts = useTexts().editProfile;
  // Placed here rather than in `Profile`, so that the visit counts even while `FormScreen` shows
  // something other than its children.
  useEffect(() => trackNavigation(events.navigation.reached({ screen })), []);
  return (
    <FormScreen previousScreen={screens.settings} screen={screen} title={texts.header}>
      <Profile />
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: 48 },
  section: { marginHorizontal: 16, marginTop: 32 },
});
