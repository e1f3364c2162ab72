import { StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { OptimizedImage } from '@/components/OptimizedImage';
import { Picture } from '@/components/Picture';
import { useTranslation } from '@/i18n/i18n';
import type { CollectionItemRecord } from '@/state/records/collection';
import { referencedRecord } from '@/state/records/reference';

import { itemTexts } from '../itemTexts';

/** An entry of a list, no higher than its picture. If its dish or product was deleted, the row is empty. */
export function ManageCollectionItemCard({ item: entry }: { item: CollectionItemRecord }) {
  const { t } = useTranslation('app');
  const { type } = entry;
  const item = referencedRecord(entry[type]);
  if (!item) return <View style={styles.row} />;
  const { name, source } = itemTexts(entry);
  const path = typeof item.image === 'string' ? item.image : item.image?.path;

  return (
    <View style={styles.row}>
      <View aria-hidden style={styles.frame}>
        {path ? (
          <OptimizedImage path={path} style={styles.picture} />
        ) : (
          <Picture name={config.placeholders[type]} style={styles.icon} />
        )}
      </View>
      <View style={styles.lines}>
        <CustomText numberOfLines={1} style={styles.type}>
          {t(type)}
        </CustomText>
        <CustomText numberOfLines={1} style={styles.name}>
          {name}
        </CustomText>
        {source !== '' && (
          <CustomText numberOfLines={1} style={styles.source}>
            {source}
          </CustomText>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, height: 80, flexDirection: 'row', alignItems: 'center', gap: 12 },
  frame: {
    width: 80,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.liquorice.p40,
  },
  picture: { width: 80, height: 80 },
  icon: { width: 60, height: 60 },
  // Otherwise browsers make the lines as wide as the longest word.
  lines: { flex: 1, minWidth: 0 },
  type: { fontSize: 12, lineHeight: 16, color: COLORS.liquorice.p70 },
  name: { fontFamily: FONTS.Montserrat[600], lineHeight: 19 },
  source: { fontSize: 12, lineHeight: 17, color: COLORS.liquorice.p80 },
});
