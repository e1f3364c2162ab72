import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useRef, type ComponentProps } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { useTexts } from '@/i18n/useTexts';

import { BottomSheetButton } from './BottomSheetButton';
import { DraggableSheet, type SheetHandle } from './DraggableSheet';

export interface SheetAction {
  /** Also tells the actions of one sheet apart. */
  copy: string;
  onPress: () => void;
}

interface Props {
  iconName?: ComponentProps<typeof MaterialCommunityIcons>['name'];
  iconSize?: number;
  iconColor?: string;
  buttonDataList?: readonly SheetAction[];
  appendCloseButton?: boolean;
  /** Runs before a sheet for sharing opens. */
  sendEventFunction?: () => void;
}

const ROW_HEIGHT = 64;
const PADDING = 32;
/** By then the sheet has gone, and the action can open another one. */
const CLOSING = 300;

/** An icon that opens a sheet of actions. */
export function BottomSheet({
  iconName = 'dots-horizontal',
  iconSize = 24,
  iconColor = 'black',
  buttonDataList = [],
  appendCloseButton = true,
  sendEventFunction,
}: Props) {
  const sheet = useRef<SheetHandle>(null);
  const closeText = useTexts().shareBottomSheet.close;
  const rowCount = buttonDataList.length + (appendCloseButton ? 1 : 0);

  /** Wide enough for a finger, without taking more room than the icon. */
  const beyondIcon = Math.max(0, (44 - iconSize) / 2);

  const open = () => {
    if (iconName === 'share') sendEventFunction?.();
    sheet.current?.open();
  };
  const choose = (action?: () => void) => {
    sheet.current?.close();
    // Runs even when the sheet's owner has left the screen by then.
    if (action) setTimeout(action, CLOSING);
  };

  return (
    <View testID={`user-bottom-sheet-${iconName}`}>
      <TouchableOpacity
        accessibilityLabel={iconName === 'share' ? 'share' : 'more options'}
        accessibilityRole="button"
        onPress={open}
        style={{ padding: beyondIcon, margin: -beyondIcon }}
        testID="user-bottom-sheet-icon"
      >
        <MaterialCommunityIcons accessibilityLabel="icon" color={iconColor} name={iconName} size={iconSize} />
      </TouchableOpacity>
      <DraggableSheet height={rowCount * ROW_HEIGHT + PADDING} ref={sheet}>
        <View style={styles.rows}>
          {buttonDataList.map(({ copy, onPress }, index) => (
            <BottomSheetButton
              accessibilityLabel={`button-data-${index + 1}`}
              copy={copy}
              key={copy}
              onPress={() => choose(onPress)}
            />
          ))}
          {appendCloseButton && (
            <BottomSheetButton accessibilityLabel="close-button" copy={closeText} onPress={() => choose()} />
          )}
        </View>
      </DraggableSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { flex: 1, justifyContent: 'center', paddingHorizontal: 16, paddingBottom: 16 },
});
