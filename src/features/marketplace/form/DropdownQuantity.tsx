import { useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, type View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { DropDownIcon } from '@/components/icons/DropDownIcon';
import { Popover } from '@/components/Popover';

interface Props<Value> {
  data: readonly { label: string; value: Value }[];
  /** Shown while nothing in the list is chosen. */
  placeholder?: string;
  /** The chosen value. */
  quantity: Value | undefined;
  handleChange: (value: Value) => void;
  /** The name of the field for screen readers. */
  accessibilityLabel: string;
  /** Whether the field is on the card of a listing, where the number has a lighter font weight. */
  onReviewCard?: boolean;
  isDisabled?: boolean;
  isFullWidth?: boolean;
}

/** A field that opens a list of options. */
export function DropdownQuantity<Value extends number | string | null>({
  data,
  placeholder = '-',
  quantity,
  handleChange,
  accessibilityLabel,
  onReviewCard = false,
  isDisabled = false,
  isFullWidth = false,
}: Props<Value>) {
  const [isOpen, setIsOpen] = useState(false);
  const field = useRef<View>(null);
  const chosen = data.find(({ value }) => value === quantity)?.label ?? placeholder;

  const choose = (value: Value) => {
    setIsOpen(false);
    handleChange(value);
  };
  return (
    <>
      <Pressable
        accessibilityLabel={`${accessibilityLabel}: ${chosen}`}
        accessibilityRole="button"
        disabled={isDisabled}
        hitSlop={6}
        onPress={() => setIsOpen(true)}
        ref={field}
        style={[styles.field, isFullWidth && styles.wide, isDisabled && styles.disabled]}
      >
        <CustomText style={[styles.chosenText, !onReviewCard && styles.strong]}>{chosen}</CustomText>
        <DropDownIcon />
      </Pressable>
      {isOpen && (
        <Popover anchor={field} onClose={() => setIsOpen(false)}>
          <ScrollView style={styles.list}>
            {data.map(({ label, value }) => (
              <Pressable
                accessibilityRole="radio"
                aria-checked={value === quantity}
                key={value}
                onPress={() => choose(value)}
                style={[styles.option, value === quantity && styles.chosen]}
              >
                <CustomText>{label}</CustomText>
              </Pressable>
            ))}
          </ScrollView>
        </Popover>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  field: {
    width: 70,
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: 12,
    paddingRight: 4,
    borderColor: COLORS.liquorice.p50,
    borderRadius: 4,
    borderWidth: 1,
  },
  wide: { width: 'auto', alignSelf: 'stretch', minHeight: 44 },
  disabled: { backgroundColor: COLORS.liquorice.p30, opacity: 0.6 },
  chosenText: { flexShrink: 1, lineHeight: 20 },
  strong: { fontFamily: FONTS.Montserrat[600] },
  list: { maxHeight: 230 },
  option: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12, paddingVertical: 8 },
  chosen: { backgroundColor: COLORS.liquorice.p30 },
});
