import { StyleSheet, Switch } from 'react-native';

import { COLORS } from '@/app/constants/colors';

import { ProfileRow } from './ProfileRow';

interface Props {
  label?: string;
  text: string;
  isOn: boolean;
  onChange: (isOn: boolean) => void;
}

export const SwitchRow = ({ label, text, isOn, onChange }: Props) => (
  <ProfileRow
    control={
      <Switch
        accessibilityLabel={label ?? text}
        onValueChange={onChange}
        thumbColor={COLORS.white}
        trackColor={{ false: COLORS.liquorice.p50, true: COLORS.tangerine.p100 }}
        style={styles.switch}
        value={isOn}
        {...browserLook}
      />
    }
    label={label}
    numberOfLines={3}
    value={text}
  />
);

/** In browsers `thumbColor` counts only while the switch is off. */
const browserLook = { activeThumbColor: COLORS.white } as object;

// Otherwise the switch sits at the top of the row on iOS.
const styles = StyleSheet.create({ switch: { alignSelf: 'center' } });
