import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { capitalizeString } from '@/app/utils/text';
import { sendEvent } from '@/tracking/analytics';
import { categories, events, screens } from '@/tracking/vocabulary';

import { CustomText } from './CustomText';

interface Props {
  sections: readonly string[];
  active: string;
  handleSection: (name: string, index: number) => void;
  /** The texts by section name in lower case; without any, the names are shown. */
  display: Partial<Record<string, string>>;
  /** The screen's key in the analytics vocabulary. */
  screen: keyof typeof screens;
  /** Stands at the left edge. */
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
    <ScrollView horizontal keyboardShouldPersistTaps="always" showsHorizontalScrollIndicator={false} style={styles.row}>
      {sections.map((name, index) => {
        const isActive = name === active;
        return (
          <TouchableOpacity
            accessibilityRole="button"
            aria-selected={isActive}
            key={name}
            onPress={() => press(name, index)}
            style={[styles.touchable, index === 0 && !fromBrand && styles.first]}
          >
            <View style={[styles.pill, isActive && styles.activePill]}>
              <CustomText style={[styles.label, isActive && styles.activeLabel]}>
                {capitalizeString(hasTexts ? display[name.toLowerCase()] : name)}
              </CustomText>
            </View>
          </TouchableOpacity>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  touchable: { height: 44, justifyContent: 'center', marginRight: 8 },
  pill: {
    height: 32,
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: COLORS.white,
    borderColor: COLORS.liquorice.p60,
    borderRadius: 16,
    borderWidth: 1,
  },
  activePill: { backgroundColor: COLORS.tangerine.p100, borderColor: COLORS.tangerine.p100 },
  first: { marginLeft: 20 },
  label: { fontFamily: FONTS.Montserrat[600], fontSize: 14, color: COLORS.liquorice.p100 },
  activeLabel: { color: COLORS.white },
});
