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

/** Browsers colour the thumb of a switch that is on by themselves otherwise. */
const browserLook = { activeThumbColor: COLORS.white } as object;

// iOS has it at the upper edge otherwise.
const styles = StyleSheet.create({ switch: { alignSelf: 'center' } });
