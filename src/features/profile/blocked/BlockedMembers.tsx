/*
 * Lists the members whom the viewer has blocked and removes each one as it is unblocked. The
 * screen renders the list only for a known viewer. The list reads everything in one request, and
 * unblocked ids are kept in local state that filters the rows, so no second request is needed
 * after a success.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { BackHeader } from '@/components/BackHeader';
import { FetchingData } from '@/components/FetchingData';
import { PagedList } from '@/components/longList/PagedList';
import { atOnce } from '@/components/longList/pages';
import { usePages } from '@/components/longList/usePages';
import { MemberOnly } from '@/features/account/public/MemberOnly';
import { useConnectUser } from '@/features/chat/public/useConnectUser';
import { useStreamChat } from '@/features/chat/public/useStreamChat';
import { useTranslation } from '@/i18n/i18n';
import { purposeChanged } from '@/platform/latePress';
import { api, type BlockedUser } from '@/services/queries';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { BlockButton } from './BlockButton';
import { SimpleUserCard } from './SimpleUserCard';

function BlockedList({ viewerId }: { viewerId: string }) {
  const { t } = useTranslation('settings.blockedMembers');
  const dispatch = useAppDispatch();
  // The viewer's record supplies the number of blocked members, which sets the size of the
  // request.
  const { streamId, blockedUsers = [] } = useAppSelector(selectViewer);
  const { client } = useStreamChat();
  const { unblockUser } = useConnectUser(client, { doNotConnectStreamUser: true });
  // Ids unblocked since this list was mounted. The pages still hold their rows.
  const [unblocked, setUnblocked] = useState<readonly string[]>([]);

  const list = usePages<BlockedUser>(
    atOnce(async () => {
      // One page has them all.
      const limit = blockedUsers.length;
      // Nobody is blocked, so the empty list is known without a request.
      if (limit === 0) return [];
      // Forces a fresh answer, as a cached one could still contain members who were unblocked
      // earlier. Without a subscription, this call does not keep the answer in the cache.
      const request = api.endpoints.getBlockedUsers.initiate(
        { id: viewerId, limit },
        { forceRefetch: true, subscribe: false },
      );
      // Unwrapping turns a failed request into a rejection, so that it is not taken for an empty
      // list.
      return (await dispatch(request).unwrap()).users;
    }),
  );
  // With rows a, b and c, and b unblocked, a and c remain.
  const rows = list.rows.filter(({ id }) => !unblocked.includes(id));

  // The button stays busy until this promise settles, so it has to be returned to it.
  const unblock = async (user: BlockedUser) => {
    void sendEvent({ event: EVENT_NAMES.user.unblockUser, data: { user_id: user.id } });
    const viewer = { _id: viewerId, streamId };
    // Handed to the service, which supplies both chat ids. The unblocking in the chat is started
    // here but not awaited.
    const callback = (viewerStreamId?: string, userStreamId?: string) =>
      void unblockUser(viewerStreamId, { _id: user.id, streamId: userStreamId });
    const isDone = await dispatch(services.users.unblockBlockedUsers({ viewer, user, callback }));
    // Without success the row stays, and the member can be unblocked by another press.
    if (!isDone) return;
    // Builds on the latest state: two requests may finish one after the other, and neither may
    // drop the other's id.
    setUnblocked((before) => [...before, user.id]);
    // The next row moves up, and must not take a second quick press.
    purposeChanged();
  };

  return (
    <View accessibilityLabel="blocked-members-list" style={styles.list}>
      <PagedList
        contentContainerStyle={styles.content}
        empty={<FetchingData hideLoading text={t('noMembers')} />}
        list={{ ...list, rows }}
        renderRow={(user) => (
          <SimpleUserCard user={user}>
            <BlockButton isBlocked onBlock={() => unblock(user)} />
          </SimpleUserCard>
        )}
        rowName="SimpleUserCard"
        testID="blocked-members"
      />
    </View>
  );
}

/** The members whom the viewer has blocked, with buttons that unblock them. */
export function BlockedMembers() {
  const { t } = useTranslation('settings.blockedMembers');
  // The id is also the key of the list, so a change of viewer discards the rows and the unblocked
  // ids of the one before.
  const viewerId = useAppSelector((state) => selectViewer(state)._id);
  // The empty dependencies send the event once per mount, also when no list is shown.
  useEffect(() => void sendEvent({ event: EVENT_NAMES.settings.viewBlockedUsers }), []);
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <BackHeader previousScreen={screens.settings} screen={screens.blockedMembers} title={t('title')} />
      <MemberOnly screen={screens.blockedMembers}>
        {viewerId && <BlockedList key={viewerId} viewerId={viewerId} />}
      </MemberOnly>
    </SafeAreaView>
  );
}

/**
 * The list's box fills the rest of the screen, while the padding belongs to the content and
 * scrolls with it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  list: { flex: 1 },
  content: { paddingHorizontal: 16, paddingTop: 8 },
});
