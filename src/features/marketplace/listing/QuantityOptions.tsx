/*
 * Lets a buyer pick a quantity from a dropdown. The parent owns the number, and only whether the
 * list is open is kept here. Pressing the field opens a popover anchored to it, and a choice
 * closes the popover and goes back through `setQuantity`.
 */
import { useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { DropDownIcon } from '@/components/icons/DropDownIcon';
import { Popover } from '@/components/Popover';
import { useTranslation } from '@/i18n/i18n';
import { LISTING_MAX_QUANTITY } from '@/state/reviews/salesPost';

interface Props {
  quantity: number;
  setQuantity: (quantity: number) => void;
}

/**
 * Counts from 1, because the index starts at 0: a maximum of 3 would give 1, 2 and 3. It is built
 * once, as the limit is a constant.
 */
const quantities = Array.from({ length: LISTING_MAX_QUANTITY }, (_, index) => index + 1);

export function QuantityOptions({ quantity, setQuantity }: Props) {
  const { t } = useTranslation('checkoutModal.summaryPage');
  const [isOpen, setIsOpen] = useState(false);
  // The popover takes its anchor from this ref. It is rendered only after a press on the field, so
  // the field is mounted by then.
  const field = useRef<View>(null);

  // Choosing the current number again also closes the list and calls `setQuantity` with the same
  // value.
  const choose = (chosen: number) => {
    setIsOpen(false);
    setQuantity(chosen);
  };
  return (
    <View style={styles.row}>
      <CustomText style={styles.label}>{`${t('quantity')}:`}</CustomText>
      <Pressable
        accessibilityLabel={`${t('quantity')}: ${quantity}`}
        accessibilityRole="button"
        hitSlop={6}
        onPress={() => setIsOpen(true)}
        ref={field}
        style={styles.field}
      >
        <CustomText>{quantity}</CustomText>
        <DropDownIcon />
      </Pressable>
      {isOpen && (
        <Popover anchor={field} onClose={() => setIsOpen(false)} width={WIDTH}>
          <ScrollView style={styles.list}>
            {quantities.map((one) => (
              <Pressable
                accessibilityRole="radio"
                aria-checked={one === quantity}
                key={one}
                onPress={() => choose(one)}
                style={[styles.option, one === quantity && styles.chosen]}
              >
                <CustomText>{one}</CustomText>
              </Pressable>
            ))}
          </ScrollView>
        </Popover>
      )}
    </View>
  );
}

/**
 * Shared by the field and the popover, so that both are equally wide. It must stay above `styles`,
 * which reads it while the module loads; the component reads it only when it renders.
 */
const WIDTH = 70;

/**
 * At its minimum height of 32, the field reaches a touch height of 44 with the `hitSlop` of 6 on
 * both sides. The list shows five options of 44, which make 220, and the edge of a sixth, a hint
 * that it scrolls.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flexShrink: 1, fontFamily: FONTS.Montserrat[600] },
  field: {
    width: WIDTH,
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
  list: { maxHeight: 230 },
  option: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12 },
  chosen: { backgroundColor: COLORS.liquorice.p30 },
});
