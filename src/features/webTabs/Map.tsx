/*
 * Shows the map page with the viewer's id and position in its address. usePositionParams gives
 * both coordinates or none, and siteAddress drops what is missing, so a visitor without a position
 * gets just 'en/map?source=mobile'.
 */
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector } from '@/state/hooks';
import { selectViewerId } from '@/state/users/selectors';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { onRequestLocationMessage } from './onRequestLocationMessage';
import { siteAddress } from './siteAddress';
import { TabPage } from './TabPage';
import { usePositionParams } from './usePositionParams';
import { useViewEvent } from './useViewEvent';

/** The map tab: restaurants around the viewer. */
export function Map() {
  const language = useAppSelector(selectDeviceLanguage);
  const userID = useAppSelector(selectViewerId);
  const { lat, lng } = usePositionParams();
  // source already stands in the path, and siteAddress appends to that query, so it comes first.
  const { href: address } = siteAddress(`${language}/map?source=mobile`, { userID, lat, lng });
  useViewEvent(EVENT_NAMES.map.viewMap, address);

  return <TabPage address={address} onMessage={onRequestLocationMessage} screen="Map" />;
}
