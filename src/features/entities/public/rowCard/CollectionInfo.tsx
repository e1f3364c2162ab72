import { StyleSheet, View } from 'react-native';

import { capitalizeString } from '@/app/utils/text';
import type { CollectionRecord } from '@/state/records/collection';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { AuthorName } from './AuthorName';
import { Row, RowIcon, RowLine, RowText, RowTitle } from './Row';
import { RowPicture } from './RowPicture';
import { indexData, type RowPlace, sectionData, useOpenPage } from './rowTap';

interface Props extends RowPlace {
  collection: CollectionRecord;
  showLikes?: boolean;
}

export function CollectionInfo({ collection, showLikes = true, ...place }: Props) {
  const openPage = useOpenPage(place);
  const { _id, name, image, user, likesCount } = collection;

  const goToCollection = () =>
    openPage({
      name: 'Collection',
      params: { collection },
      event: EVENT_NAMES.collection.tapCollection,
      data: { collection_id: _id, ...sectionData(place, 'section_name'), ...indexData(place) },
    });

  return (
    <Row onPress={goToCollection} picture={<RowPicture image={image} placeholder="icon_collection_white" />}>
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

const styles = StyleSheet.create({ line: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 } });
