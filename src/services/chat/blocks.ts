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

/** Answers the conversations with them. Rejects when any part of it has failed: half a block is none. */
export async function genericBlockUser(
  client: ChatClient,
  { changeUser, changeChannel }: BlockParams,
  viewerStreamId: string,
  userStreamId: string,
): Promise<ChatChannel[]> {
  // Whoever logs in meanwhile has blocked nobody.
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

/** A member as the callers know them: the chat's own id may still have to be asked for. */
export interface BlockedMember {
  _id?: string;
  streamId?: string;
}

interface Wish {
  /** Record id of the other member. */
  key: string;
  streamId?: string;
  /** Without it the chat follows what the server says. */
  isBlocked?: true;
  /** Tells it from an earlier one that asks for the same. */
  press: string;
}

/** What the chat service does not know yet, by the member's own chat id. */
const due = unsentTable<Wish>((viewerStreamId) => `chatBlocksDue ${viewerStreamId}`);

const RETRY_PAUSE = 60_000;

const inTurn = makeTurns();
const planRetry = makeRetryPlan();

/** The last wish counts. It is noted before anything is asked, so that nobody who was blocked can go on writing. */
export const noteBlock = (viewerStreamId: string, { _id = '', streamId }: BlockedMember, isBlocked?: true): void =>
  due.put(viewerStreamId, { key: _id, streamId, isBlocked, press: random.uuid() });

export const isBlockDue = (viewerStreamId: string): boolean => due.all(viewerStreamId).length > 0;

/** Whoever is not there any more writes to nobody. The chat has a code of its own for that. */
function isGone(error: unknown): boolean {
  const { status, code } = Object(error) as { status?: number; code?: unknown };
  return status === 404 || code === 16;
}

/** Tells the chat service what it does not know yet of the connected member's blocks. */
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
        // The service goes on counting what came before, and the inbox does not show it any more.
        for (const channel of isWanted ? shared : [])
          if (channel.getState().unread > 0) await dispatch(markRead(channel));
        if (due.get(viewer, key)?.press === press) due.drop(viewer, key);
      } catch (error) {
        if (isGone(error)) due.drop(viewer, key);
        else if (!signal.aborted) planRetry(RETRY_PAUSE, () => void dispatch(finishBlocks()), signal);
      }
    }
  });
