/*
 * Surrounds the listing form with its header, errors and loading placeholder, and decides when the
 * form starts afresh. The draft comes from the parent, while the seller account, the currency and
 * the tagging state are read here and handed down. The form is passed to `Reachable` even while
 * the account loads or the draft is being sent, and touches are blocked during sending.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { KeyboardRoom } from '@/components/forms/KeyboardRoom';
import { Errors } from '@/features/posting/public/Errors';
import { Reachable } from '@/platform/reachable';
import { services } from '@/services/services';
import { selectCurrency } from '@/state/exchangeRate/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { hasChanges, type SalesPostDraft } from '@/state/reviews/salesPost';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { ListingForm } from './ListingForm';
import { SalesFormHeader } from './SalesFormHeader';
import { SalesPostFormLoading } from './SalesPostFormLoading';
import { StripeErrorModal } from './StripeErrorModal';
import { useIsTagging } from './useIsTagging';
import { useLeavingListing } from './useLeavingListing';
import { useSellerAccount } from './useSellerAccount';

const { createPost, editPost } = EVENT_NAMES.salesPost;

/** The listing form with its header and errors. */
export function ListingEditor({ draft }: { draft: SalesPostDraft }) {
  const dispatch = useAppDispatch();
  const account = useSellerAccount();
  const close = useLeavingListing(draft);
  const { _id, draftId, errors, isDonation = false, loading } = draft;
  // Only the draft of an existing listing has an `_id`. This picks the header, the event and the
  // screen name.
  const isEditing = _id !== undefined;
  const isTagging = useIsTagging(draft);

  // The viewer's currency may arrive late after a start. The form takes it over only if nothing has been typed yet.
  const viewerCurrency = useAppSelector(selectCurrency);
  // Setting the state while rendering makes React render again before it goes on to the children,
  // and the condition is false by then. If SGD becomes EUR on an untouched draft, the key below
  // changes and a new form starts in EUR. Once the draft has changes, SGD stays, since a new key
  // would discard what was typed.
  const [currency, setCurrency] = useState(viewerCurrency);
  if (currency !== viewerCurrency && !hasChanges(draft)) setCurrency(viewerCurrency);

  // As an effect event it reads the current `isEditing` without being a dependency, so the empty
  // list below holds and the event is sent on mounting, not on later renders.
  const open = useEffectEvent(() => {
    void dispatch(services.location.getPosition());
    void sendEvent({
      event: isEditing ? editPost : createPost,
      data: { screen_name: isEditing ? screens.editSalesPost : screens.createSalesPost },
    });
  });
  useEffect(() => open(), []);

  return (
    <KeyboardRoom>
      <StripeErrorModal />
      {!isTagging && <SalesFormHeader handleClose={close} isDonation={isDonation} isEditing={isEditing} />}
      <Errors errors={errors} />
      <View pointerEvents={loading ? 'none' : 'auto'} style={styles.room}>
        <Reachable when={!account.isLoading && !loading}>
          {/* The key makes a new form for another draft or currency. */}
          <ListingForm
            account={account}
            currency={currency}
            draft={draft}
            isTagging={isTagging}
            key={`${draftId} ${currency}`}
          />
        </Reachable>
        {account.isLoading && <SalesPostFormLoading />}
      </View>
    </KeyboardRoom>
  );
}

const styles = StyleSheet.create({ room: { flex: 1 } });
