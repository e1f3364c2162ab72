import { removeURLProtocol } from '@/app/utils/links';
import { toWebAddress } from '@/components/webPages/addresses';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import type { RetailerRecord } from '@/state/records/retailer';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { ChevronButton } from '../ChevronButton';

/** The address without its protocol and last slash: "shop.example/singapore". */
const readable = (website: string): string => removeURLProtocol(website.trim()).replace(/\/$/, '');

/** A web store, which a press opens, or a shop with a door, where a press does nothing. */
export function RetailerRow({ retailer }: { retailer: RetailerRecord }) {
  const { id, name, website = '', isOnline = false } = retailer;
  const { t } = useTranslation('product.retailers');
  const navigation = useAppNavigation();

  const handleTapResult = () => {
    const data = { retailer_type: isOnline ? 'online' : 'offline', retailer_id: id };
    void sendEvent({ event: EVENT_NAMES.retailers.tapRetailer, data });
    const uri = isOnline && toWebAddress(website);
    if (uri) navigation.navigate('WebViewContainer', { uri });
  };
  return (
    <ChevronButton
      handlePress={handleTapResult}
      isLink={isOnline}
      subtitle={isOnline ? readable(website) : t('inStore')}
      title={name}
    />
  );
}
