import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectImpactCreditsFetched } from '@/state/impact/selectors';
import { selectViewer } from '@/state/users/selectors';
import type { AppThunk } from '@/state/types';

const fetchGifts =
  (userID: string | undefined): AppThunk<Promise<unknown>> =>
  async (dispatch) => {
    if (userID) await dispatch(services.challenge.fetchRedemptions({ isUserViewer: true, userID }));
  };

interface ImpactReading {
  /** Fetches everything again. */
  refresh: () => void;
  /** The viewer has pulled the tab down, and the request has not ended yet. */
  isRefreshing: boolean;
  /** What the viewer has given, or what is left to give, could not be fetched and is unknown. */
  hasFailed: boolean;
}

/** Reads what the impact tab shows. */
export function useImpact(): ImpactReading {
  const dispatch = useAppDispatch();
  const viewer = useAppSelector(selectViewer);
  const isFetched = useAppSelector(selectImpactCreditsFetched);
  const hasNoTotals = useAppSelector(
    ({ redemptions: { statistics } }) => !statistics.lastFetchedDate || statistics.error,
  );
  const isFetching = useAppSelector(({ impact }) => impact.isFetching);
  const hasFailed = useAppSelector(
    ({ impact, redemptions: { redeemed } }) =>
      (redeemed.error && !redeemed.fetched) || (impact.hasError && impact.impactCredits === 0),
  );
  const isFocused = useIsFocused();
  const [isPulled, setIsPulled] = useState(false);

  const fetchTotals = useEffectEvent(() => {
    if (hasNoTotals) void dispatch(services.challenge.getOrFetchRedemptionStats());
  });
  useEffect(() => {
    if (isFocused) fetchTotals();
  }, [isFocused]);
  useEffect(() => {
    if (isFocused && viewer._id && !isFetched) void dispatch(services.impact.fetchImpact());
  }, [dispatch, isFocused, viewer, isFetched]);
  useEffect(() => {
    if (isFocused) void dispatch(fetchGifts(viewer._id));
  }, [dispatch, isFocused, viewer._id]);

  const refresh = () => {
    setIsPulled(true);
    void dispatch(services.challenge.getOrFetchRedemptionStats());
    void dispatch(fetchGifts(viewer._id));
    void dispatch(services.impact.fetchImpact()).then(() => setIsPulled(false));
  };
  return { refresh, isRefreshing: isPulled && isFetching, hasFailed };
}
