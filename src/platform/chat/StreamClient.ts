import type { Channel, Event, StreamChat, StreamChatOptions } from 'stream-chat';

import { device } from '../device';
import { settings } from '../settings';
import type { ChannelQuery, ChatChannel, ChatClient, ChatUser } from './chat.types';
import { CHANNEL_TYPE, filtersFor, isChannelId, sortFor } from './conventions';
import { StreamChannel } from './StreamChannel';

const PAGE_SIZE = 30;
const RETRY_MS = 5000;

const options: StreamChatOptions = {
  // Reports on the quality of connections, which only the real service needs.
  enableInsights: !settings.isChatSimulated,
  enableWSFallback: true,
  // The default of 3 seconds is too short for a slow connection.
  timeout: 15_000,
  baseURL: settings.streamHost,
};

/** The events that add a conversation to the inbox, remove it or move it up. */
const inboxEvents: readonly string[] = [
  'channel.deleted',
  'channel.hidden',
  'channel.visible',
  'connection.recovered',
  'message.new',
  'notification.added_to_channel',
  'notification.channel_deleted',
  'notification.channel_mutes_updated',
  'notification.message_new',
  'notification.mutes_updated',
  'notification.removed_from_channel',
];

const unreadTotalIn = ({ total_unread_count, me }: Event): number | undefined =>
  total_unread_count ?? me?.total_unread_count;

/** Wraps the one client of the chat library, which is loaded when it is first needed. */
export class StreamClient implements ChatClient {
  private client?: StreamChat;
  private loading?: Promise<StreamChat>;
  private closing?: Promise<void>;
  private retryTimer?: ReturnType<typeof setTimeout>;
  private readonly totalListeners = new Set<(total: number) => void>();
  private readonly inboxListeners = new Set<() => void>();
  private readonly recoveryListeners = new Set<() => void>();
  private readonly channels = new WeakMap<Channel, StreamChannel>();

  get userId(): string | undefined {
    return this.client?.userID;
  }

  /** For the service's own screens, which show only while somebody is connected. */
  get libraryClient(): StreamChat | undefined {
    return this.client;
  }

  private load(): Promise<StreamChat> {
    this.loading ??= import('stream-chat').then(
      ({ StreamChat: Client }) => {
        this.client = new Client(settings.streamApiKey, options);
        this.client.on(this.handleEvent);
        return this.client;
      },
      (error) => {
        this.loading = undefined;
        throw error;
      },
    );
    return this.loading;
  }

  private readonly handleEvent = (event: Event): void => {
    const total = unreadTotalIn(event);
    if (total !== undefined) for (const listener of this.totalListeners) listener(total);
    if (event.type === 'connection.recovered') for (const listener of this.recoveryListeners) listener();
    if (inboxEvents.includes(event.type)) for (const listener of this.inboxListeners) listener();
  };

  private connectedClient(): StreamChat {
    if (!this.client?.userID) throw new Error('Nobody is connected to the chat');
    return this.client;
  }

  /** Returns the same object each time for the same channel. */
  wrap(channel: Channel): StreamChannel {
    const known = this.channels.get(channel) ?? new StreamChannel(channel, this.connectedClient());
    this.channels.set(channel, known);
    return known;
  }

  async connect({ id, name, image }: ChatUser, getToken: () => Promise<string>): Promise<void> {
    const client = await this.load();
    // A disconnect that is still under way would delete the new token when it ends.
    await this.closing;
    // Tries a WebSocket again, even if the last connection had to fall back to long polling.
    client.wsFallback = undefined;
    try {
      await client.connectUser({ id, name, image }, getToken);
    } catch (error) {
      await this.disconnect();
      throw error;
    }
  }

  /** Closes the connection, but keeps the member, so that `resume` can open it again. */
  pause(): void {
    clearTimeout(this.retryTimer);
    void this.client?.closeConnection().catch(() => {});
  }

  /** Opens the connection again, and keeps trying: the library gives up after the first failure. */
  resume(): void {
    const { client } = this;
    clearTimeout(this.retryTimer);
    if (!client?.userID) return;
    client.wsFallback = undefined;
    Promise.resolve(client.openConnection()).catch(() => {
      this.retryTimer = setTimeout(() => this.resume(), RETRY_MS);
    });
  }

  disconnect(): Promise<void> {
    clearTimeout(this.retryTimer);
    const disconnected = this.client?.disconnectUser().catch(() => {});
    this.closing = Promise.all([this.closing, disconnected]).then(() => {});
    return this.closing;
  }

  onUnreadTotal(listener: (total: number) => void): () => void {
    this.totalListeners.add(listener);
    return () => this.totalListeners.delete(listener);
  }

  onRecovery(listener: () => void): () => void {
    this.recoveryListeners.add(listener);
    return () => this.recoveryListeners.delete(listener);
  }

  onInboxChange(listener: () => void): () => void {
    this.inboxListeners.add(listener);
    return () => this.inboxListeners.delete(listener);
  }

  async openChannel(id: string): Promise<ChatChannel> {
    if (!isChannelId(id)) throw new Error('This is no id of a conversation');
    // The service uses the name only if it has to create the conversation.
    const channel = this.connectedClient().channel(CHANNEL_TYPE, id, { name: 'New message' } as object);
    await channel.watch();
    return this.wrap(channel);
  }

  channelAt(id: string): ChatChannel {
    return this.wrap(this.connectedClient().channel(CHANNEL_TYPE, id));
  }

  async openChannelWith(userId: string): Promise<ChatChannel> {
    const client = this.connectedClient();
    const members = [client.userID ?? '', userId];
    const channel = client.channel(CHANNEL_TYPE, undefined, { name: members.join('-'), members } as object);
    await channel.watch();
    return this.wrap(channel);
  }

  async findChannels(query: ChannelQuery, skip: number): Promise<ChatChannel[]> {
    const client = this.connectedClient();
    const filters = filtersFor(query, client.userID ?? '');
    const found = await client.queryChannels(filters, sortFor(query), { limit: PAGE_SIZE, offset: skip });
    return found.map((channel) => this.wrap(channel));
  }

  async muteUser(userId: string): Promise<void> {
    await this.connectedClient().muteUser(userId);
  }

  async unmuteUser(userId: string): Promise<void> {
    await this.connectedClient().unmuteUser(userId);
  }

  isUserMuted(userId: string): boolean {
    return this.client?.mutedUsers.some(({ target }) => target.id === userId) ?? false;
  }

  async addDevice(pushToken: string): Promise<void> {
    const client = this.connectedClient();
    await client.addDevice(pushToken, device.os === 'ios' ? 'apn' : 'firebase', client.userID);
  }

  /** Makes the request without the library, which most members have never loaded when they log out. */
  async removeDevice(pushToken: string, chatToken: string): Promise<void> {
    const [, payload = ''] = chatToken.split('.');
    const { user_id } = JSON.parse(atob(payload.replaceAll('-', '+').replaceAll('_', '/')));
    const query = new URLSearchParams({ id: pushToken, user_id, api_key: settings.streamApiKey });
    const { status } = await fetch(`${settings.streamHost}/devices?${query}`, {
      method: 'DELETE',
      headers: { Authorization: chatToken, 'stream-auth-type': 'jwt' },
    });
    // Any other error is a refusal, and another try would get the same one.
    if (status >= 500) throw new Error(`The chat answered with ${status}`);
  }
}
