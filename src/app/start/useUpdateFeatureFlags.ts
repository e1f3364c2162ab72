import { useEffect, useRef } from 'react';

import { removeItem, setItem } from '@/app/storage';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectViewer } from '@/state/users/selectors';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { changeLaunchDarklyUser, closeLaunchDarkly, loggedOutUserKey, storeFeedFlag } from '@/tracking/featureFlags';

/**
 * Feature flags depend on who uses the app, in which language and where: a change of one of them
 * makes every screen read its flags again.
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
    // In a queue, so that the last change is the one that stays.
    changes.current = changes.current.then(changeUser).catch(() => {});
  }, [dispatch, viewerId, language, countryCode]);

  useEffect(() => () => void closeLaunchDarkly(), []);
}
