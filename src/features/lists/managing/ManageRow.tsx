import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import type { CollectionItemRecord } from '@/state/records/collection';

import { itemTexts } from '../itemTexts';
import { ManageCollectionItemCard } from './ManageCollectionItemCard';
import { MoveArrows } from './MoveArrows';

interface Props {
  entry: CollectionItemRecord;
  index: number;
  count: number;
  isMarked: boolean;
  toggleMark: (id: string) => void;
  move: (id: string, to: number) => void;
}

/** An entry of a list, which can be marked for deletion and moved. */
export const ManageRow = memo(function ManageRow({ entry, index, count, isMarked, toggleMark, move }: Props) {
  const { name } = itemTexts(entry);
  return (
    <View style={styles.row}>
      <Pressable
        accessibilityLabel={name}
        accessibilityRole="checkbox"
        aria-checked={isMarked}
        onPress={() => toggleMark(entry._id)}
        style={styles.mark}
      >
        <View style={[styles.ring, isMarked && styles.markedRing]}>{isMarked && <View style={styles.dot} />}</View>
      </Pressable>
      <ManageCollectionItemCard item={entry} />
      <MoveArrows count={count} index={index} moveTo={(to) => move(entry._id, to)} name={name} />
    </View>
  );
});

const styles = StyleSheet.create({
  row: { height: 80, flexDirection: 'row', alignItems: 'center' },
  mark: { width: 44, height: '100%', alignItems: 'center', justifyContent: 'center' },
  ring: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderColor: COLORS.liquorice.p60,
    borderRadius: 10,
    borderWidth: 2,
  },
  markedRing: { borderColor: COLORS.tangerine.p100 },
  dot: { width: 10, height: 10, backgroundColor: COLORS.tangerine.p100, borderRadius: 5 },
});
