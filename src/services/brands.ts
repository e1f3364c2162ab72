import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import type { AppThunk } from '@/state/types';

import { fetchData, updateField } from './fetchData';
import { type FollowTap, toggleFollow } from './toggleFollow';

export const fetchOne = (_id: string) =>
  fetchData({
    path: () => `${config.api.brands}${pathSegment(_id)}?platform=${device.os}`,
    type: 'brands',
    subtype: 'single',
    _id,
  });

export const follow = ({ brandID, ...tap }: FollowTap & { brandID?: string }) => toggleFollow('brand', brandID, tap);

interface Information {
  brandID?: string;
  productID?: string;
  /** What the member was doing, such as "review". */
  source?: string;
  /** Only what they answered. */
  providedInfo?: object;
}

/** Sends a member's answers about a brand, after their review of one of its products. Resolves with whether they arrived. */
export const submitProvidedInfo =
  ({ brandID, productID, source, providedInfo }: Information): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (!brandID || !source || !providedInfo) return false;
    const setSubmitting = (submittingOptionals: boolean) =>
      dispatch(updateField({ type: 'brands', _id: brandID, value: { submittingOptionals } }));

    setSubmitting(true);
    const body = { providedInfo, source, ...(productID && { productId: productID }), platform: device.os };
    // A failure is not shown: the member is back in the feed by now.
    const haveArrived = await http.post(`${config.api.brands}${pathSegment(brandID)}/provided-info`, body).then(
      () => true,
      () => false,
    );
    setSubmitting(false);
    return haveArrived;
  };

/** Everything about brands, as the services index offers it. */
export const brands = { fetchOne, follow, submitProvidedInfo };
