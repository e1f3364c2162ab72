/*
 * Shows a hashtag as a row with a round picture, and opens the page `Tags` on a tap. It describes
 * its page itself instead of taking it from `pageOf`.
 */
import type { HashtagRecord } from '@/state/records/hashtag';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { Row, RowTitle } from './Row';
import { RowPicture } from './RowPicture';
import { indexData, type RowContext, sectionData, useOpenPage } from './rowTap';

interface Props extends RowContext {
  /** Search hits call the name `tag`. */
  hashtag: Partial<HashtagRecord> & { tag?: string };
}

export function HashtagInfo({ hashtag, ...context }: Props) {
  const openPage = useOpenPage(context);
  // The title, the page and the event share this one value, so they agree whichever of the two
  // fields the record has.
  const tag = hashtag.tag ?? hashtag.name;

  const goToHashtag = () =>
    openPage({
      name: 'Tags',
      params: { tag },
      event: EVENT_NAMES.hashtag.tapHashtag,
      data: { hashtag: tag, ...sectionData(context), ...indexData(context) },
    });

  return (
    <Row onPress={goToHashtag} picture={<RowPicture image={hashtag.image} isRound placeholder="icon_hashtag_white" />}>
      <RowTitle numberOfLines={undefined}>#{tag}</RowTitle>
    </Row>
  );
}
