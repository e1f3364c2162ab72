import { showFlashMessage } from '@/components/flash/showFlashMessage';
import { NavigationService } from '@/navigation/NavigationService';

import { textIn, type PushPayload } from './getScreen';
import { PICKUP, TransactionSuccessToast } from './TransactionSuccessToast';

/** Shows the buyer that the payment went through. The message stays until it is closed; a press opens the chat. */
export function showTransactionSuccess(data: PushPayload): void {
  const deliveryTitle = textIn(data, 'deliveryTitle') ?? '';
  const seller = { sellerId: textIn(data, 'sellerId'), sellerName: textIn(data, 'sellerUsername') };

  showFlashMessage({
    autoHide: false,
    hideOnPress: deliveryTitle === PICKUP,
    onPress: () => NavigationService.navigate({ name: 'Chat', params: seller }),
    renderCustomContent: () => (
      <TransactionSuccessToast
        deliveryTitle={deliveryTitle}
        itemName={textIn(data, 'itemName') ?? ''}
        listingId={textIn(data, 'listingId') ?? ''}
      />
    ),
  });
}
