/*
 * Shows a collection as a row with its name, its author and, unless turned off, its likes. The tap
 * goes through `pageOf.collection` and `useOpenPage`, which take the screen and the place in the
 * list from the context. `onPress` is given in every case, so this row can be pressed on any
 * screen.
 */
import { StyleSheet, View } from 'react-native';

import { capitalizeString } from '@/app/utils/text';
import type { CollectionRecord } from '@/state/records/collection';

import { AuthorName } from './AuthorName';
import { pageOf } from './pageOf';
import { Row, RowIcon, RowLine, RowText, RowTitle } from './Row';
import { RowPicture } from './RowPicture';
import { type RowContext, useOpenPage } from './rowTap';

interface Props extends RowContext {
  collection: CollectionRecord;
  showLikes?: boolean;
}

/**
 * Likes are shown unless the caller passes `false`.
 */
export function CollectionInfo({ collection, showLikes = true, ...context }: Props) {
  const openPage = useOpenPage(context);
  const { name, image, user, likesCount } = collection;

  return (
    <Row
      onPress={() => openPage(pageOf.collection(collection, context))}
      picture={<RowPicture image={image} placeholder="icon_collection_white" />}
    >
      <RowTitle>{capitalizeString(name)}</RowTitle>
      <View style={styles.line}>
        <AuthorName author={user} />
        {showLikes && (
          <RowLine>
            <RowIcon name="heart" />
            <RowText>{likesCount}</RowText>
          </RowLine>
        )}
      </View>
    </Row>
  );
}

/**
 * Pushes the author to the left edge and the likes to the right one; without likes, the author
 * stays on the left.
 */
const styles = StyleSheet.create({ line: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 } });
