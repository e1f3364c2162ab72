import { useEffect, useRef } from 'react';

import { removeItem, setItem } from '@/app/storage';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectViewer } from '@/state/users/selectors';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { changeLaunchDarklyUser, closeLaunchDarkly, loggedOutUserKey, storeFeedFlag } from '@/tracking/featureFlags';

/**
 * Feature flags depend on the member, the language and the country. When one of these changes, every screen reads its
 * flags again.
 */
export function useUpdateFeatureFlags(): void {
  const dispatch = useAppDispatch();
  const viewerId = useAppSelector((state) => selectViewer(state)._id);
  const language = useAppSelector(selectDeviceLanguage);
  const countryCode = useAppSelector((state) => state.location.country.countryCode);
  const isFirst = useRef(true);
  const changes = useRef(Promise.resolve());

  useEffect(() => {
    if (isFirst.current) {
      isFirst.current = false;
      return;
    }
    // Not in the queue below: a late change could bring back the id of a former member.
    if (viewerId) void setItem('viewerId', viewerId);
    else void removeItem('viewerId');
    const changeUser = async () => {
      await changeLaunchDarklyUser({ id: viewerId || loggedOutUserKey, countryCode, language });
      await storeFeedFlag(viewerId);
      dispatch(services.app.incrementReloginCount());
    };
    // A queue: the changes are made one after the other, so that the last one wins.
    changes.current = changes.current.then(changeUser).catch(() => {});
  }, [dispatch, viewerId, language, countryCode]);

  useEffect(() => () => void closeLaunchDarkly(), []);
}
