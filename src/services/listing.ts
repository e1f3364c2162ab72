import { ReviewType } from '@/app/constants/reviewType';
import { device } from '@/platform/device';
import { countriesObj } from '@/state/countries';
import type { ViewerRecord } from '@/state/records/user';
import type { SalesPostDraft } from '@/state/reviews/salesPost';
import type { AppThunk } from '@/state/types';

import { post } from './post';
import { setFields, write } from './post/draft';
import { enterDraft, leaveDraft, resumeListing } from './post/formDraft';
import type { OutgoingPost } from './post/outgoingPost';
import { withSellersCategories } from './post/sellersCategories';

interface Request {
  salesPost: Omit<SalesPostDraft, 'linkPreview'> & Pick<OutgoingPost, 'linkPreview'>;
  viewer: Partial<ViewerRecord>;
  token: string | null;
  /** The country in which the item is sold. */
  countryCode: string;
}

/**
 * For the form of a listing, or of a fundraiser if `isDonation` is true: returns a function that the form calls
 * whenever it comes to the front. The function gives the draft to this form. `formKey` is the key of the form's route,
 * and `formDraft` what the form held when it was last in front.
 */
const enterListing =
  (isDonation: boolean) =>
  (formKey: string, formDraft?: SalesPostDraft): AppThunk =>
  (dispatch, getState) => {
    dispatch(enterDraft('sales', resumeListing(isDonation))(formKey, formDraft));
    const { _id, original } = getState().reviews.salesPost;
    // An edited or resumed listing says itself whether it is a fundraiser.
    const isNew = !formDraft && !_id && !original;
    if (isNew) dispatch(setFields('sales', { isDonation }));
  };

/** Turns the draft into what is sent. With a price of 0, there is no share of it to give to charity. */
function buildPost({ salesPost, viewer, countryCode }: Request) {
  const { text, sales, images, uploadedImages, sustainabilityLabels, linkPreview } = salesPost;
  const isFree = sales.price !== undefined && 'amount' in sales.price && sales.price.amount === '0';
  return {
    platform: device.os,
    text: text.trim(),
    images,
    type: ReviewType.Sales,
    country: countriesObj[countryCode]?.google || countriesObj[countryCode]?.name,
    currentStep: 'salesPost',
    uploadedImages,
    sustainabilityLabels,
    sales: {
      ...sales,
      status: 'on sale' as const,
      categories: withSellersCategories(sales.categories, viewer),
      ...(isFree && { impact: { percentage: 0 } }),
    },
    linkPreview,
  };
}

/** Sends a new listing. Returns false when nothing is sent: without a member, or while it is being sent already. */
const submitPost =
  (request: Request): AppThunk<Promise<void> | false> =>
  (dispatch, getState) => {
    const { salesPost, viewer, token } = request;
    // On a double press, `salesPost` is still the draft from before the first press.
    const isUnderWay = [salesPost, getState().reviews.salesPost].some(({ loading, uploading }) => loading || uploading);
    if (!viewer._id || !token || isUnderWay) return false;
    dispatch(setFields('sales', { loading: true }));
    const review = buildPost(request);
    return dispatch(post.continueToPostReview({ review, viewer, token, countryName: review.country }));
  };

const writeListing: (draftId: number, input: Partial<SalesPostDraft>) => AppThunk = write('sales');

/** Listings of the marketplace, as the services index offers them. */
export const listing = {
  enter: enterListing,
  leave: leaveDraft('sales'),
  post: submitPost,
  write: writeListing,
};
