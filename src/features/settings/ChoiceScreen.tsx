import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { Header } from '@/components/Header';
import { HeaderBack } from '@/components/HeaderBack';
import { HeaderPill } from '@/components/HeaderPill';

import { Choice } from './Choice';

interface Props<Value extends string> {
  title: string;
  updateText: string;
  choices: readonly { value: Value; label: string }[];
  /** The value that applies now. The button in the header is disabled until another one is chosen. */
  current: Value;
  isBig?: boolean;
  onBack: () => void;
  onUpdate: (chosen: Value) => void;
}

/** Lets people choose one of several values, which is applied with the button in the header. */
export function ChoiceScreen<Value extends string>({
  title,
  updateText,
  choices,
  current,
  isBig = false,
  onBack,
  onUpdate,
}: Props<Value>) {
  const [pressed, setPressed] = useState<Value>();
  const chosen = pressed ?? current;

  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header
        leftComponent={<HeaderBack onPressHandler={onBack} />}
        rightComponent={
          <HeaderPill
            disabled={chosen === current}
            label={updateText}
            look={chosen === current ? 'disabled' : 'primary'}
            onPress={() => onUpdate(chosen)}
          />
        }
        title={title}
      />
      <ScrollView showsVerticalScrollIndicator={false}>
        <View accessibilityLabel={title} accessibilityRole="radiogroup" style={styles.choices}>
          {choices.map(({ value, label }) => (
            <Choice
              isBig={isBig}
              isChosen={value === chosen}
              key={value}
              label={label}
              onPress={() => setPressed(value)}
            />
          ))}
        </View>
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  choices: { gap: 12, padding: 16, paddingBottom: 32 },
});
