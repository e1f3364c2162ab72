import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import { isRecordId } from '@/app/utils/slugs';
import type { ChatChannel, ChatClient } from '@/platform/chat/chat.types';

interface OpenedChannel {
  channel: ChatChannel;
  /** The other member's chat id; absent where the viewer is alone. */
  recipientId?: string;
}

/** The member's id in the chat service. */
export async function fetchStreamId(userId: string): Promise<string> {
  const { data } = await http.get(`${config.api.v2.messages.users}/${pathSegment(userId)}/stream_id`);
  const streamId: unknown = data?.receipentStreamId;
  if (typeof streamId !== 'string' || !streamId) throw new Error('This member is not in the chat');
  return streamId;
}

/**
 * Opens a conversation by its id. Without an id, opens the conversation with this seller, or rejects if there is none.
 */
export async function initChannel(client: ChatClient, channelId?: string, sellerId?: string): Promise<OpenedChannel> {
  if (channelId) {
    const channel = await client.openChannel(channelId);
    const others = channel.getState().members.filter(({ id }) => id !== client.userId);
    return { channel, recipientId: others[0]?.id };
  }
  if (!isRecordId('user', sellerId)) throw new Error('There is nobody to talk to');
  const recipientId = await fetchStreamId(sellerId);
  return { channel: await client.openChannelWith(recipientId), recipientId };
}
