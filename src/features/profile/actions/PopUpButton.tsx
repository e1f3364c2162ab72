/*
 * Offers a sheet with three actions on somebody else's profile. Sharing is open to everybody,
 * while reporting and blocking first pass a login gate, which gets the name of the screen and of
 * the action. While a block is under way, a spinner takes the place of the button.
 */
import { COLORS } from '@/app/constants/colors';
import { BottomSheet } from '@/components/BottomSheet';
import { Loading } from '@/components/Loading';
import { sharingMeta } from '@/components/sharing/sharingMeta';
import { useLoginGate } from '@/components/useLoginGate';
import { useOnePress } from '@/components/useOnePress';
import { useAskToBlock } from '@/features/report/public/useAskToBlock';
import { navigateToReport } from '@/features/reviews/public/navigateToReport';
import { useTranslation } from '@/i18n/i18n';
import { share } from '@/platform/share';
import { useAppDispatch } from '@/state/hooks';
import type { UserEntry } from '@/state/users/all';
import { sendEvent, trackMoE } from '@/tracking/analytics';
import { EVENT_NAMES, MARKETING_EVENT_NAMES } from '@/tracking/eventNames';
import { engagementActions } from '@/tracking/vocabulary';

/** The route that shows the button. */
const screen = 'Profile';

/**
 * The id and the name are taken out because the events need them too, and are put back for the
 * sharing text.
 */
async function shareMember({ _id, username, ...user }: UserEntry): Promise<void> {
  const { content, options } = await sharingMeta.user({ ...user, _id, username });
  // Nothing waits for the share sheet, and its rejection is dropped. The events therefore count
  // the request to share, not a completed one.
  share(content, options).catch(() => {});
  void sendEvent({ event: EVENT_NAMES.user.shareUser, data: { user_id: _id, username, is_user_viewer: false } });
  trackMoE(MARKETING_EVENT_NAMES.moEngage.share.user, { id: _id, username });
}

/** The menu on another member's profile: share, report or block them. */
export function PopUpButton({ user }: { user: UserEntry & { _id: string } }) {
  const { t } = useTranslation('userBottomSheet');
  const dispatch = useAppDispatch();
  const askToBlock = useAskToBlock(screen);
  // The gate wraps the question, and the press guard wraps the gate, so isBlocking covers the
  // whole way from the press on.
  const [askOrSignUp] = useLoginGate(screen, engagementActions.blockContent, () => askToBlock(user));
  const [block, isBlocking] = useOnePress(askOrSignUp);
  const [report] = useLoginGate(screen, engagementActions.reportUser, () => {
    const data = { screen_name: screen, entity_type: 'user', entity_id: user._id };
    dispatch(navigateToReport({ item: user, type: 'user', previousScreen: screen, data }));
  });

  // The sheet is gone meanwhile, so no second action can be started from it.
  if (isBlocking) return <Loading color={COLORS.black} />;
  return (
    <BottomSheet
      buttonDataList={[
        { copy: t('share'), onPress: () => void shareMember(user) },
        { copy: t('report'), onPress: () => void report() },
        { copy: t('block'), onPress: block },
      ]}
    />
  );
}
