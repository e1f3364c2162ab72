import { selectChosenCountryCode } from '@/services/location/selectors';
import { clearApiCache } from '@/services/queries';
import { services } from '@/services/services';
import type { LinkPreviewRecord } from '@/state/records/review';
import type { SalesPostDraft } from '@/state/reviews/salesPost';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import type { SalesPostFormValues } from '../form/listingRules';
import { contentOf } from './formValues';

const { initiateSalesPost, submitEditPost } = EVENT_NAMES.salesPost;

interface Listing {
  values: SalesPostFormValues;
  draft: SalesPostDraft;
  /** Undefined while the preview is being loaded: the service that sends the listing then waits for it. */
  linkPreview: Partial<LinkPreviewRecord> | undefined;
}

/** Sends a new listing, or the changes of one. */
export const postButtonHandler =
  ({ values, draft, linkPreview }: Listing): AppThunk =>
  (dispatch, getState) => {
    const member = dispatch(services.post.requireMember());
    if (!member) return;
    const salesPost = { ...draft, ...contentOf(values), linkPreview };
    const sent = draft._id
      ? dispatch(services.post.updateReview({ review: salesPost }))
      : dispatch(services.listing.post({ salesPost, ...member, countryCode: selectChosenCountryCode(getState()) }));
    // Cached answers do not include the new listing, or its changes.
    if (sent) void sent.then(() => dispatch(clearApiCache()));
    void sendEvent({
      event: draft._id ? submitEditPost : initiateSalesPost,
      data: { screen_name: screens.createSalesPost },
    });
  };
