import { makeRetryPlan } from '@/api/retryPlan';
import { currentSession } from '@/api/session/session';
import { chat } from '@/platform/chat/chat';
import type { ChatChannel, ChatClient } from '@/platform/chat/chat.types';
import { random } from '@/platform/random';
import { makeTurns } from '@/platform/turns';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { unsentTable } from '../unsentTable';
import { hasBlocked } from '../users/hasBlocked';
import { fetchStreamId } from './initChannel';
import { markRead } from './unread';

/*
 * The outside chat service does not know whom a member has blocked in the app. So blocks and ends of blocks are noted
 * on the phone, and sent to the service as soon as the chat is connected.
 */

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

/** Blocks or unblocks a member, and resolves with the conversations that both are in. Rejects if any part fails. */
export async function genericBlockUser(
  client: ChatClient,
  { changeUser, changeChannel }: BlockParams,
  viewerStreamId: string,
  userStreamId: string,
): Promise<ChatChannel[]> {
  // Another member may have logged in meanwhile, who has blocked nobody.
  if (client.userId !== viewerStreamId) throw new Error('This member has left the chat');
  await changeUser(client, userStreamId);
  const changed: ChatChannel[] = [];
  for (let skip = 0; ;) {
    const channels = await client.findChannels('all', skip);
    if (channels.length === 0) return changed;
    skip += channels.length;
    const shared = channels.filter((channel) => {
      const ids = channel.getState().members.map(({ id }) => id);
      return ids.includes(viewerStreamId) && ids.includes(userStreamId);
    });
    await Promise.all(shared.map(changeChannel));
    changed.push(...shared);
  }
}

/** The member's record id, and their chat id where the caller knows it. */
export interface BlockedMember {
  _id?: string;
  streamId?: string;
}

interface DueBlock {
  /** Record id of the other member. */
  key: string;
  streamId?: string;
  /** Absent after an unblock: the product's server may have refused that, so it is asked whether the block is gone. */
  isBlocked?: true;
  /** A new id for each press. It shows whether the member was blocked or unblocked again meanwhile. */
  press: string;
}

/** Blocks, and ends of blocks, that the chat service does not know yet, by the viewer's chat id. */
const due = unsentTable<DueBlock>((viewerStreamId) => `chatBlocksDue ${viewerStreamId}`);

const RETRY_PAUSE = 60_000;

const inTurn = makeTurns();
const planRetry = makeRetryPlan();

/**
 * Stores that a member was blocked or unblocked, in place of what was stored for them before. Call this before any
 * request, so that nothing gets lost.
 */
export const noteBlock = (viewerStreamId: string, { _id = '', streamId }: BlockedMember, isBlocked?: true): void =>
  due.put(viewerStreamId, { key: _id, streamId, isBlocked, press: random.uuid() });

export const isBlockDue = (viewerStreamId: string): boolean => due.all(viewerStreamId).length > 0;

/** Whether the member no longer exists, and need not be blocked. The chat service has a code of its own for that. */
function isGone(error: unknown): boolean {
  const { status, code } = Object(error) as { status?: number; code?: unknown };
  return status === 404 || code === 16;
}

/** Sends the connected member's blocks that the chat service does not know yet. */
export const finishBlocks = (): AppThunk<Promise<void>> => (dispatch, getState) =>
  inTurn(async () => {
    const viewer = chat.userId;
    if (!viewer) return;
    const { signal } = currentSession();
    for (const { key, streamId, isBlocked, press } of due.all(viewer)) {
      try {
        const isWanted = isBlocked ?? (await dispatch(hasBlocked(selectViewerId(getState()) ?? '', key)));
        const user = streamId ?? (await fetchStreamId(key));
        const shared = await genericBlockUser(chat, isWanted ? blockParams : unblockParams, viewer, user);
        // The service still counts older messages of a blocked member as unread, though the inbox no longer shows them.
        for (const channel of isWanted ? shared : [])
          if (channel.getState().unread > 0) await dispatch(markRead(channel));
        if (due.get(viewer, key)?.press === press) due.drop(viewer, key);
      } catch (error) {
        if (isGone(error)) due.drop(viewer, key);
        else if (!signal.aborted) planRetry(RETRY_PAUSE, () => void dispatch(finishBlocks()), signal);
      }
    }
  });
