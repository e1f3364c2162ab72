/*
 * Shows the form for splitting credits and keeps it in step with the member's balance. The outer
 * component resets the stored outcome of the last gift, then loads the credits and looks for an
 * unreported gift once the viewer is known. The inner form holds the amounts in cents, passes them
 * down to the list, and hands them to `makeGift` when the button is pressed. What `makeGift`
 * returns decides whether the form is kept, cleared, or cleared and left.
 */
import { useEffect, useEffectEvent } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { Header } from '@/components/Header';
import { Retry } from '@/components/Retry';
import { useOnePress } from '@/components/useOnePress';
import { leaveScreen } from '@/navigation/leaving';
import type { ScreenProps } from '@/navigation/routes';
import { device } from '@/platform/device';
import { dialogs } from '@/platform/dialogs';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectIsViewerFetched, selectViewerId } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { GiveToPartnersButton } from './GiveToPartnersButton';
import { GiveToPartnersSubHeader } from './GiveToPartnersSubHeader';
import { makeGift, selectCredits, thankForLastGift } from './makeGift';
import { PartnerList } from './PartnerList';
import { totalOf, useAmounts } from './useAmounts';

type Props = Pick<ScreenProps<'GiveToPartners'>, 'navigation'>;

function GiftForm({ navigation }: Props) {
  const dispatch = useAppDispatch();
  const credits = useAppSelector(selectCredits);
  // Matters only while the balance is 0: then a retry replaces the list. With credits already
  // known, a failed fetch leaves the list usable.
  const hasFailed = useAppSelector(({ impact }) => impact.hasError);
  const { amounts, lastChangedId, enter, clear } = useAmounts();
  const total = totalOf(amounts);

  // The outcome has three values. `false` keeps the amounts for another attempt, `true` clears
  // them and leaves, and "earlier" clears them but stays, because the gift that was found is not
  // the one entered here.
  const [give, isGiving] = useOnePress(async () => {
    const outcome = await dispatch(makeGift({ amounts, isInFront: () => navigation.isFocused() }));
    if (!outcome) return;
    // Clears the form, since the member may have opened another screen meanwhile, and come back to this one.
    clear();
    if (outcome === true) leaveScreen(navigation);
  });
  const handleGive = () => {
    dialogs.dismissKeyboard();
    give();
  };

  // With 30 cents of credits, a total of 30 makes the button look ready, while 0 or 31 does not.
  // `makeGift` checks the same limits again, since the button can be pressed in either look.
  return (
    <>
      <Header
        canGoBack
        navigation={navigation}
        rightComponent={
          <GiveToPartnersButton canGive={total > 0 && total <= credits} handleGive={handleGive} isGiving={isGiving} />
        }
        screen={screens.giveToPartners}
      />
      {/* iOS moves the list by itself. */}
      <KeyboardAvoidingView behavior="padding" enabled={device.os === 'android'} style={styles.page}>
        <GiveToPartnersSubHeader credits={credits} total={total} />
        {hasFailed && credits === 0 ? (
          <Retry retry={() => void dispatch(services.impact.fetchImpact())} />
        ) : (
          <PartnerList amounts={amounts} credits={credits} lastChangedId={lastChangedId} onInput={enter} />
        )}
      </KeyboardAvoidingView>
    </>
  );
}

/** Where a member splits their impact credits among charities. */
export function GiveToPartners({ navigation }: Props) {
  const dispatch = useAppDispatch();
  const isViewerFetched = useAppSelector(selectIsViewerFetched);
  const viewerId = useAppSelector(selectViewerId);
  const token = useAppSelector((state) => state.token);

  useEffect(() => {
    // The store may still have the outcome of the last gift, for example when a link opens this screen.
    dispatch(services.giveToPartnersActions.resetGiveToPartners());
    void sendEvent({ event: EVENT_NAMES.giveToPartners.viewGiveToPartners });
  }, [dispatch]);

  // An effect event reads the latest `token` and `viewerId` without being a dependency, so a new
  // token alone does not fetch the credits again.
  const begin = useEffectEvent(() => {
    dispatch(services.shared.ifLoggedIn(token, services.impact.fetchImpact()));
    if (viewerId) void dispatch(thankForLastGift());
  });
  // Declared after the reset above, and effects run in that order, so the old outcome is reset
  // before anything is fetched. Runs again when another viewer appears.
  useEffect(() => {
    if (isViewerFetched) begin();
  }, [isViewerFetched, viewerId]);

  // The key remounts the form when the viewer changes, so its component state does not carry over
  // from one member to the next.
  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <GiftForm key={viewerId} navigation={navigation} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  page: { flex: 1 },
});
