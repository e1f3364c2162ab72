import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { thousandsSeparator } from '@/app/utils/format';
import { CustomText } from '@/components/CustomText';
import { now } from '@/platform/now';

const DURATION_MS = 800;

/** "1,234.5" */
function grouped(amount: number): string {
  const [whole, ...fraction] = String(amount).split('.');
  return [thousandsSeparator(whole), ...fraction].join('.');
}

/** Counts from one number to another at an even pace, in whole dollars. */
function useCount(from: number, to: number): number {
  const [share, setShare] = useState(from === to ? 1 : 0);
  useEffect(() => {
    if (from === to) return;
    const start = now();
    const step = () => {
      const passed = Math.min((now() - start) / DURATION_MS, 1);
      setShare(passed);
      if (passed < 1) frame = requestAnimationFrame(step);
    };
    let frame = requestAnimationFrame(step);
    return () => cancelAnimationFrame(frame);
  }, [from, to]);
  return share < 1 ? Math.round(from + (to - from) * share) : to;
}

interface Props {
  /** The amount that was shown last time, or 0 for the first time. */
  initial: number;
  current: number;
}

/** An amount that counts up from the one that was shown last time. */
export function CounterText({ initial, current }: Props) {
  const amount = useCount(initial === 0 ? current : initial, current);
  return <CustomText style={styles.amount}>US${grouped(amount)}</CustomText>;
}

const styles = StyleSheet.create({
  amount: {
    fontFamily: FONTS.Montserrat[700],
    fontSize: 32,
    lineHeight: 40,
    fontVariant: ['tabular-nums'],
    color: COLORS.tangerine.p100,
  },
});
