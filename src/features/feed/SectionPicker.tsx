import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { Backdrop } from '@/components/Backdrop';
import { CustomText } from '@/components/CustomText';
import { DropDownIcon } from '@/components/icons/DropDownIcon';
import { Logo } from '@/components/Logo';
import { Modal } from '@/platform/modal';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

interface Props<Section extends string> {
  /** What each section is called. */
  display: Record<Section, string>;
  sections: readonly Section[];
  /** The section that is shown. */
  active: Section;
  handleSection: (section: Section) => void;
}

function trackSectionChangeEvent(source_feed: string, destination_feed: string) {
  if (source_feed === destination_feed) return;
  void sendEvent({ event: EVENT_NAMES.feed.toggleFeed, data: { source_feed, destination_feed } });
}

/** The logo in the feed's header; a press opens the choice of its sections. */
export function SectionPicker<Section extends string>({ display, sections, active, handleSection }: Props<Section>) {
  const { top } = useSafeAreaInsets();
  const [visible, setVisible] = useState(false);
  const close = () => setVisible(false);

  const choose = (section: Section) => {
    trackSectionChangeEvent(active, section);
    handleSection(section);
    close();
  };

  return (
    <>
      <Pressable
        accessibilityRole="button"
        aria-expanded={visible}
        onPress={() => setVisible(true)}
        style={styles.anchor}
      >
        <View style={styles.logo}>
          <Logo />
        </View>
        <DropDownIcon accessibilityLabel="arrow-drop-down-icon" height={20} width={20} />
      </Pressable>
      <Modal animationType="fade" onRequestClose={close} statusBarTranslucent transparent visible={visible}>
        <Backdrop onClose={close} />
        <View accessibilityRole="menu" style={[styles.menu, { top: top + BELOW_ANCHOR }]}>
          {sections.map((section) => (
            <Pressable
              accessibilityRole="menuitem"
              key={section}
              onPress={() => choose(section)}
              style={({ pressed }) => [styles.item, pressed && styles.pressed]}
            >
              <CustomText style={styles.label}>{display[section]}</CustomText>
            </Pressable>
          ))}
        </View>
      </Modal>
    </>
  );
}

const BELOW_ANCHOR = 45;

const styles = StyleSheet.create({
  anchor: { width: 100, height: 44, flexDirection: 'row', alignItems: 'center' },
  logo: { flex: 1, height: '100%' },
  menu: {
    position: 'absolute',
    left: 16,
    minWidth: 120,
    maxWidth: '80%',
    paddingVertical: 8,
    borderRadius: 8,
    backgroundColor: COLORS.white,
    boxShadow: '0 2px 12px rgba(0, 0, 0, 0.25)',
  },
  item: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 16 },
  pressed: { backgroundColor: COLORS.liquorice.p20 },
  label: { fontSize: 16, lineHeight: 22 },
});
