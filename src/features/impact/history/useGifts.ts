import { useEffect } from 'react';

import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';

/** The gifts of a member, fetched each time they are opened; for the viewer also those that are still pending. */
export function useGifts(userID: string, isUserViewer: boolean) {
  const dispatch = useAppDispatch();
  const list = useAppSelector(({ redemptions }) => (isUserViewer ? redemptions.redeemed : redemptions.user[userID]));
  const fetchGifts = () => void dispatch(services.challenge.fetchRedemptions({ isUserViewer, userID }));

  useEffect(() => {
    void dispatch(services.challenge.fetchRedemptions({ isUserViewer, userID }));
  }, [dispatch, isUserViewer, userID]);

  const { items = [], fetched = false, error = false } = list ?? {};
  const isEmpty = items.length === 0;
  return { gifts: items, isWaiting: isEmpty && !fetched && !error, hasFailed: isEmpty && error, retry: fetchGifts };
}
