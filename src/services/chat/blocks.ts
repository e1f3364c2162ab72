import { makeRetryPlan } from '@/api/retryPlan';
import { currentSession } from '@/api/session/session';
import { readItem, setItem } from '@/app/storage';
import { chat } from '@/platform/chat/chat';
import type { ChatChannel, ChatClient } from '@/platform/chat/chat.types';
import { makeTurns } from '@/platform/turns';
import type { AppThunk } from '@/state/types';

/** To block somebody in the chat is to mute them and every conversation with them. */
interface BlockParams {
  changeUser: (client: ChatClient, userId: string) => Promise<void>;
  changeChannel: (channel: ChatChannel) => Promise<void>;
}

export const blockParams: BlockParams = {
  changeUser: (client, userId) => client.muteUser(userId),
  changeChannel: (channel) => channel.setMuted(true),
};
export const unblockParams: BlockParams = {
  changeUser: (client, userId) => client.unmuteUser(userId),
  changeChannel: (channel) => channel.setMuted(false),
};

/** Rejects when any part of it has failed: half a block is none. */
export async function genericBlockUser(
  client: ChatClient,
  { changeUser, changeChannel }: BlockParams,
  viewerStreamId: string,
  userStreamId: string,
): Promise<void> {
  await changeUser(client, userStreamId);
  for (let skip = 0; ; ) {
    const channels = await client.findChannels('all', skip);
    if (channels.length === 0) return;
    skip += channels.length;
    const shared = channels.filter((channel) => {
      const ids = channel.getState().members.map(({ id }) => id);
      return ids.includes(viewerStreamId) && ids.includes(userStreamId);
    });
    await Promise.all(shared.map(changeChannel));
  }
}

/** Whom a member wants blocked or unblocked, by both chat ids, until the chat service knows. */
type Due = Record<string, Record<string, boolean>>;

const DUE = 'chatBlocksDue';
const RETRY_PAUSE = 60_000;

const inTurn = makeTurns();
const planRetry = makeRetryPlan();

const readDue = (): Due => JSON.parse(readItem(DUE) ?? '{}') as Due;

/**
 * The last wish counts; without one, nothing is left to do. It is noted before anything is asked, so that nobody who
 * was blocked can go on writing.
 */
export function noteBlock(viewerStreamId: string, userStreamId: string, isBlocked?: boolean): void {
  const due = readDue();
  const own = { ...due[viewerStreamId], [userStreamId]: isBlocked };
  void setItem(DUE, { ...due, [viewerStreamId]: own });
}

/** Tells the chat service what it does not know yet of the connected member's blocks. */
export const finishBlocks = (): AppThunk<Promise<void>> => (dispatch) =>
  inTurn(async () => {
    const viewer = chat.userId;
    if (!viewer) return;
    for (const [user, isBlocked] of Object.entries(readDue()[viewer] ?? {})) {
      try {
        await genericBlockUser(chat, isBlocked ? blockParams : unblockParams, viewer, user);
        if (readDue()[viewer]?.[user] === isBlocked) noteBlock(viewer, user);
      } catch {
        planRetry(RETRY_PAUSE, () => void dispatch(finishBlocks()), currentSession().signal);
      }
    }
  });
