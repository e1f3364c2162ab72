import FontAwesome from '@expo/vector-icons/FontAwesome';
import { type RefObject, useLayoutEffect, useRef } from 'react';
import { Platform, Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { useTranslation } from '@/i18n/i18n';

const directions = {
  up: { text: 'moveUp', icon: 'chevron-up', step: -1 },
  down: { text: 'moveDown', icon: 'chevron-down', step: 1 },
} as const;

type Direction = keyof typeof directions;

interface Props {
  /** The name of what is moved. */
  name: string;
  index: number;
  count: number;
  moveTo: (index: number) => void;
}

/** The arrows that move a row up or down by one. They work with keyboards and screen readers, too. */
export function MoveArrows({ name, index, count, moveTo }: Props) {
  const { t } = useTranslation('collections.manageScreen');
  const up = useRef<View>(null);
  const down = useRef<View>(null);
  const pressed = useRef<Direction>(null);

  // In browsers, an element that moves in the page loses the focus. This gives it back to the pressed arrow.
  useLayoutEffect(() => {
    if (Platform.OS !== 'web' || !pressed.current) return;
    const [wanted, other] = pressed.current === 'up' ? [up, down] : [down, up];
    (wanted.current ?? other.current)?.focus();
    pressed.current = null;
  }, [index]);

  const arrow = (direction: Direction, ref: RefObject<View | null>) => {
    const { text, icon, step } = directions[direction];
    const to = index + step;
    if (to < 0 || to === count) return <View style={styles.arrow} />;
    const press = () => {
      pressed.current = direction;
      moveTo(to);
    };
    return (
      <Pressable
        accessibilityLabel={`${t(text)}: ${name}, ${index + 1} / ${count}`}
        accessibilityRole="button"
        onPress={press}
        ref={ref}
        style={styles.arrow}
      >
        <FontAwesome color={COLORS.liquorice.p80} name={icon} size={16} />
      </Pressable>
    );
  };

  return (
    <View style={styles.arrows}>
      {arrow('up', up)}
      {arrow('down', down)}
    </View>
  );
}

const styles = StyleSheet.create({
  arrows: { width: 44, height: '100%' },
  arrow: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
