import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { capitalizeString } from '@/app/utils/text';
import { CustomText } from '@/components/CustomText';
import { ErrorLine } from '@/components/forms/ErrorLine';
import { useTexts } from '@/i18n/useTexts';
import { marketing } from '@/platform/marketing';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { Identity } from '@/state/records/user';
import { selectViewerIdentity } from '@/state/users/selectors';
import { quietly } from '@/tracking/quietly';
import { screens } from '@/tracking/vocabulary';

import { FormScreen } from '../FormScreen';
import { saveProfileField } from '../saveProfileField';
import { SubmitControl } from '../SubmitControl';
import { useSaving } from '../useSaving';
import { IDENTITIES, labelOfIdentity } from '../public/identities';
import { trackIdentityChange } from './trackIdentityChange';

interface TileProps {
  label: string;
  isChosen: boolean;
  onPress: () => void;
}

function Tile({ label, isChosen, onPress }: TileProps) {
  const size = Math.floor(useWindowDimensions().width / 2) - 24;
  return (
    <Pressable
      accessibilityRole="radio"
      aria-checked={isChosen}
      disabled={isChosen}
      onPress={onPress}
      style={[styles.tile, { width: size, height: size }, isChosen && styles.chosen]}
    >
      {/* The longest label is about eight times as wide as its font size. */}
      <CustomText style={[styles.label, { fontSize: Math.min(18, size / 8.5) }]}>{label}</CustomText>
    </Pressable>
  );
}

/** The screen on which a member changes their identity, which is their diet. */
export function IdentityPicker() {
  const texts = useTexts();
  const dispatch = useAppDispatch();
  const current = useAppSelector(selectViewerIdentity);
  const [chosen, setChosen] = useState<Identity>();
  const [hasFailed, setHasFailed] = useState(false);
  const selectedIdentity = chosen ?? current;
  const { identity: title } = texts.editProfile.profileFields;

  const save = async () => {
    if (!chosen) return false;
    trackIdentityChange(current, chosen);
    const isSaved = await dispatch(saveProfileField('identity', chosen));
    setHasFailed(!isSaved);
    if (isSaved) quietly(() => marketing.setUserAttribute(config.userAttributes.MoEngage.identity, chosen));
    return isSaved;
  };
  const { status, startSaving } = useSaving({ field: 'identity', save, failure: texts.editProfile.errors.updateError });
  const isChanged = status === 'editing' && chosen !== undefined && chosen !== current;

  return (
    <FormScreen
      previousScreen={screens.editProfile}
      screen={screens.editProfileField}
      submit={
        <SubmitControl
          isActive={isChanged}
          label={texts.app.update}
          onPress={() => isChanged && startSaving()}
          status={status}
        />
      }
      title={capitalizeString(title)}
    >
      <ScrollView contentContainerStyle={styles.page}>
        <ErrorLine>{hasFailed && isChanged ? texts.editProfile.errors.updateError : ''}</ErrorLine>
        <View accessibilityLabel={title} accessibilityRole="radiogroup" style={styles.tiles}>
          {IDENTITIES.map((identity) => (
            <Tile
              isChosen={identity === selectedIdentity}
              key={identity}
              label={capitalizeString(labelOfIdentity(identity, texts.editProfile.identities))}
              onPress={() => status === 'editing' && setChosen(identity)}
            />
          ))}
        </View>
      </ScrollView>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: 32 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, paddingHorizontal: 16 },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 12,
    backgroundColor: COLORS.shadow,
  },
  chosen: { backgroundColor: COLORS.ocean.p100 },
  label: {
    fontFamily: FONTS.Montserrat[600],
    lineHeight: 24,
    textAlign: 'center',
    color: COLORS.white,
  },
});
