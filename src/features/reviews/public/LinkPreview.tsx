import { getURLWithProtocol, openWebAddress } from '@/app/utils/links';
import type { LinkPreviewRecord } from '@/state/records/review';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { PreviewBox } from '../text/PreviewBox';
import { cardEventData, useCardContext } from './cardContext';

interface Props {
  linkPreview: Partial<LinkPreviewRecord>;
  /** The record with the link, for analytics. */
  entityType: string;
  entityId?: string;
}

/** A preview of the page that a post links to. A press opens the page in the phone's browser, outside the app. */
export function LinkPreview({ linkPreview, entityType, entityId }: Props) {
  const cardContext = useCardContext();
  const { url } = linkPreview;
  if (!url) return null;

  const openPage = () => {
    void sendEvent({
      event: EVENT_NAMES.link.tapLink,
      data: {
        screen_name: cardContext.screen,
        link_url: url,
        entity_type: entityType,
        ...(entityId && { entity_id: entityId }),
        ...cardEventData(cardContext),
      },
    });
    void openWebAddress(getURLWithProtocol(url));
  };
  return <PreviewBox linkPreview={linkPreview} onPress={openPage} />;
}
