import { ScrollView, StyleSheet } from 'react-native';

import { capitalizeString } from '@/app/utils/text';
import { sendEvent } from '@/tracking/analytics';
import { categories, events, screens } from '@/tracking/vocabulary';

import { SectionPill } from './SectionPill';

interface Props {
  sections: readonly string[];
  active: string;
  handleSection: (name: string, index: number) => void;
  /** The text for each section, by its name in lower case. If this is empty, the names themselves are shown. */
  display: Partial<Record<string, string>>;
  /** The screen's key in the analytics vocabulary. */
  screen: keyof typeof screens;
  /** Begins at the left edge, without the indent. */
  fromBrand?: boolean;
}

/** Switches between the sections of a page. */
export function Sections({ sections, active, handleSection, display, screen, fromBrand = false }: Props) {
  const hasTexts = Object.keys(display).length > 0;
  const press = (name: string, index: number) => {
    handleSection(name, index);
    const view = name.toLowerCase().replaceAll(' ', '-');
    const data = { screen_name: screens[screen], category: categories.view };
    void sendEvent({ event: events.view.toggle({ view }), data });
  };

  return (
    <ScrollView
      contentContainerStyle={!fromBrand && styles.indented}
      horizontal
      keyboardShouldPersistTaps="always"
      role="tablist"
      showsHorizontalScrollIndicator={false}
      style={styles.row}
    >
      {sections.map((name, index) => (
        <SectionPill
          isActive={name === active}
          key={name}
          label={capitalizeString(hasTexts ? display[name.toLowerCase()] : name)}
          onPress={() => press(name, index)}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ row: { flexGrow: 0 }, indented: { paddingLeft: 20 } });
