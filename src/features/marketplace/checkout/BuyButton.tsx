import { Pressable, StyleSheet } from 'react-native';

import { containerStyle, labelStyle } from '@/components/buttonLooks';
import { CustomText } from '@/components/CustomText';
import { MaterialIcon } from '@/components/icons/MaterialIcon';
import { Loading } from '@/components/Loading';
import { useTranslation } from '@/i18n/i18n';

import { rowButton } from '../listing/rowButton';

interface Props {
  isDonation: boolean;
  /** A payment for this listing is under way. */
  isLoading: boolean;
  canBuy: boolean;
  onClick: () => void;
}

export function BuyButton({ isDonation, isLoading, canBuy, onClick }: Props) {
  const { t } = useTranslation('review');
  const [buyKey, endedKey] = isDonation
    ? (['buyButton.give', 'ended'] as const)
    : (['buyButton.buy', 'soldOut'] as const);
  const look = canBuy ? 'primary' : 'disabled';
  const label = labelStyle(look);
  return (
    <Pressable
      accessibilityRole="button"
      aria-busy={isLoading}
      disabled={isLoading || !canBuy}
      onPress={onClick}
      style={({ pressed }) => [rowButton, containerStyle(look), pressed && styles.pressed]}
      testID="buy-button"
    >
      {isLoading ? (
        <Loading />
      ) : (
        <>
          <MaterialIcon
            aria-hidden
            color={label.color}
            name={isDonation ? 'volunteer-activism' : 'shopping-cart'}
            size={20}
          />
          <CustomText style={[styles.label, label]}>{t(canBuy ? buyKey : endedKey)}</CustomText>
        </>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pressed: { opacity: 0.8 },
  label: { flexShrink: 1 },
});
