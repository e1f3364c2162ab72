import { useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { useTexts } from '@/i18n/useTexts';

import { BottomSheetButton } from './BottomSheetButton';
import { DraggableSheet, type SheetHandle } from './DraggableSheet';
import { MoreIcon } from './icons/MoreIcon';
import { ShareIcon } from './icons/ShareIcon';
import { useRecordState } from './longList/useRecordState';

interface SheetAction {
  /** The text of the action. Also the React key, so each action of a sheet needs a different text. */
  copy: string;
  onPress: () => void;
}

interface ListProps {
  /** A function is called each time the sheet opens. */
  buttonDataList?: readonly SheetAction[] | (() => readonly SheetAction[]);
  appendCloseButton?: boolean;
}

const ROW_HEIGHT = 64;
const PADDING = 32;
/** In ms. After this time the sheet has gone, and the chosen action can open another one. */
const CLOSING_TIME = 300;

/** The sheet itself, which opens as soon as it is mounted. */
function ActionSheet({
  buttonDataList = [],
  appendCloseButton = true,
  onClosed,
}: ListProps & { onClosed: () => void }) {
  const sheet = useRef<SheetHandle>(null);
  const hasChosen = useRef(false);
  const closeText = useTexts().shareBottomSheet.close;
  const actions = typeof buttonDataList === 'function' ? buttonDataList() : buttonDataList;
  const rowCount = actions.length + (appendCloseButton ? 1 : 0);

  const choose = (action?: () => void) => {
    // The rows can still be pressed while the sheet slides away.
    if (hasChosen.current) return;
    hasChosen.current = true;
    sheet.current?.close();
    // Nothing cancels this: the action runs even if the member has left the screen by then.
    if (action) setTimeout(action, CLOSING_TIME);
  };

  return (
    <DraggableSheet height={rowCount * ROW_HEIGHT + PADDING} onClosed={onClosed} ref={sheet}>
      <View style={styles.rows}>
        {actions.map(({ copy, onPress }, index) => (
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
  );
}

const icons = { 'dots-horizontal': MoreIcon, share: ShareIcon };

interface Props extends ListProps {
  /** The record that the actions are about. The sheet closes when a recycled row shows another record. */
  recordId?: string;
  iconName?: keyof typeof icons;
  iconSize?: number;
  iconColor?: string;
  /** Called before the sheet opens, if the icon is `share`. */
  sendEventFunction?: () => void;
}

/** An icon that opens a sheet of actions. Long lists have many such icons, so each mounts its sheet only while open. */
export function BottomSheet({
  recordId = '',
  iconName = 'dots-horizontal',
  iconSize = 24,
  iconColor = 'black',
  sendEventFunction,
  ...list
}: Props) {
  const [isOpen, setIsOpen] = useRecordState(recordId, false);
  const Icon = icons[iconName];

  /** Enlarges the touch area without taking up more space in the layout. */
  const touchMargin = Math.max(0, (44 - iconSize) / 2);

  const open = () => {
    if (iconName === 'share') sendEventFunction?.();
    setIsOpen(true);
  };

  return (
    <View testID={`user-bottom-sheet-${iconName}`}>
      <Pressable
        accessibilityLabel={iconName === 'share' ? 'share' : 'more options'}
        accessibilityRole="button"
        onPress={open}
        style={({ pressed }) => ({ padding: touchMargin, margin: -touchMargin, opacity: pressed ? 0.2 : 1 })}
        testID="user-bottom-sheet-icon"
      >
        <Icon accessibilityLabel="icon" color={iconColor} height={iconSize} width={iconSize} />
      </Pressable>
      {isOpen && <ActionSheet {...list} onClosed={() => setIsOpen(false)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { flex: 1, justifyContent: 'center', paddingHorizontal: 16, paddingBottom: 16 },
});
