import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';

import { Amount } from './Amount';
import type { Order } from './order';
import { Section } from './Section';

export function OrderSummary({ order: { option, itemsPrice, deliveryPrice, total } }: { order: Order }) {
  const { t } = useTranslation('checkoutModal.summaryPage');
  return (
    <Section hasBottom={false} label={t('orderSummary')}>
      <Row label={t('itemPrice')}>
        <Amount money={[itemsPrice]} />
      </Row>
      {option && (
        <Row label={t('delivery')}>
          <Amount freeText={t('free')} money={[deliveryPrice]} />
        </Row>
      )}
      <Row isStrong label={t('orderTotal')}>
        <Amount money={total} style={styles.strong} />
      </Row>
    </Section>
  );
}

const Row = ({ label, isStrong = false, children }: { label: string; isStrong?: boolean; children: ReactNode }) => (
  <View accessible style={styles.row}>
    <CustomText style={[styles.label, isStrong && styles.strong]}>{label}</CustomText>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  label: { flexShrink: 1, lineHeight: 20 },
  strong: { fontFamily: FONTS.Montserrat[600] },
});
