import { StyleSheet, View } from 'react-native';

import { FONTS } from '@/app/constants/fonts';
import { ModalActionButtonContainer } from '@/components/ModalActionButtonContainer';

import type { SaveStatus } from './useSaving';

interface Props {
  label: string;
  /** Only the look: a press always counts. */
  isActive: boolean;
  status: SaveStatus;
  onPress: () => void;
  height?: number;
}

/** With the longest of its labels. */
export const SUBMIT_WIDTH = 112;

/** The button in the header of a form, which also tells how its save stands. */
export const SubmitControl = ({ label, isActive, status, onPress, height = 30 }: Props) => (
  <View style={styles.place}>
    <ModalActionButtonContainer
      active={isActive || status !== 'editing'}
      done={status === 'saved'}
      height={height}
      isLoading={status === 'saving'}
      label={label}
      labelFontFamily={FONTS.Montserrat[600]}
      labelFontSize={13}
      onPress={onPress}
      paddingHorizontal={10}
    />
  </View>
);

const styles = StyleSheet.create({ place: { alignSelf: 'flex-end', minWidth: 90 } });
