import type { Channel, LocalMessage, Message, MessageResponse, StreamChat } from 'stream-chat';

import type {
  ChatChannel,
  ChatMessage,
  ChatPicture,
  ChatState,
  ChatUser,
  LocalPicture,
  NewMessage,
  Refusal,
  UnsentMessage,
} from './chat.types';

const PAGE_SIZE = 25;
const NO_MESSAGES: readonly ChatMessage[] = [];

/** The service's error codes for a message that is too long, and for a member who writes too quickly. */
const TOO_LONG_CODES = [20, 22];
const TOO_QUICK_CODE = 60;

/** Why the service has refused something for good; undefined when another try may succeed. */
function refusalIn(error: unknown): Refusal | undefined {
  const { status = 0, code = 0 } = Object(error) as { status?: number; code?: number };
  if (status < 400 || status >= 500 || [401, 408, 429].includes(status) || code === TOO_QUICK_CODE) return undefined;
  if (status === 413 || TOO_LONG_CODES.includes(code)) return 'tooLong';
  return ({ 403: 'notAllowed', 404: 'gone' } as const)[status] ?? 'unwanted';
}

const userOf = ({ id, name, image }: { id: string; name?: string; image?: unknown }): ChatUser => ({
  id,
  name,
  image: typeof image === 'string' ? image : undefined,
});

const toChatMessage = ({ id, user, text, attachments, created_at, reply_count, type }: LocalMessage): ChatMessage => ({
  id,
  author: userOf(user ?? { id: '' }),
  text: text ?? '',
  pictures: (attachments ?? []).flatMap(({ type: kind, image_url, thumb_url, original_width, original_height }) => {
    const url = image_url ?? thumb_url;
    return kind === 'image' && url ? { url, width: original_width, height: original_height } : [];
  }),
  time: created_at.getTime(),
  answers: reply_count ?? 0,
  isDeleted: type === 'deleted',
});

const convertedMessages = new WeakMap<LocalMessage, ChatMessage>();

/** Returns the same object as long as the message is unchanged, so that only changed messages are drawn again. */
function messageOf(message: LocalMessage): ChatMessage {
  const known = convertedMessages.get(message) ?? toChatMessage(message);
  convertedMessages.set(message, known);
  return known;
}

/** Wraps a channel of the chat library in the app's own interface. */
export class StreamChannel implements ChatChannel {
  private state?: ChatState;
  private readonly answers = new Map<string, readonly ChatMessage[]>();
  private readonly listeners = new Set<() => void>();
  private stopListening?: () => void;

  constructor(
    readonly libraryChannel: Channel,
    private readonly client: StreamChat,
  ) {}

  get id(): string {
    return this.libraryChannel.id ?? '';
  }

  /** Forgets what was derived from the library's state, and tells the listeners. */
  private readonly handleChange = (): void => {
    this.state = undefined;
    this.answers.clear();
    for (const listener of this.listeners) listener();
  };

  /** Loads the threads again after the connection was down. */
  private readonly handleRecovery = (): void => {
    for (const id of Object.keys(this.libraryChannel.state.threads)) void this.loadAnswers(id).catch(() => {});
    this.handleChange();
  };

  readonly subscribe = (listener: () => void): (() => void) => {
    if (this.listeners.size === 0) {
      const subscriptions = [
        this.libraryChannel.on(this.handleChange),
        this.client.on('connection.recovered', this.handleRecovery),
        this.client.on('user.updated', this.handleChange),
      ];
      this.stopListening = () => subscriptions.forEach(({ unsubscribe }) => unsubscribe());
      // Without a listener, changes were not noticed. So what was derived before may be out of date.
      this.state = undefined;
      this.answers.clear();
    }
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
      if (this.listeners.size === 0) this.stopListening?.();
    };
  };

  readonly getState = (): ChatState => {
    const { state } = this.libraryChannel;
    // Without listeners the state may be stale: messages may have arrived or been read.
    if (this.state?.unread !== this.libraryChannel.countUnread()) this.state = undefined;
    this.state ??= {
      members: Object.values(state.members).flatMap(({ user }) => (user ? userOf(user) : [])),
      messages: state.messages.map(messageOf),
      hasOlder: state.messagePagination.hasPrev,
      unread: this.libraryChannel.countUnread(),
      readUntil: Object.fromEntries(Object.entries(state.read).map(([id, { last_read }]) => [id, last_read.getTime()])),
    };
    return this.state;
  };

  async loadOlder(): Promise<void> {
    const [first] = this.libraryChannel.state.messages;
    if (first) await this.libraryChannel.query({ messages: { limit: PAGE_SIZE, id_lt: first.id } });
    this.handleChange();
  }

  getAnswers(messageId: string): readonly ChatMessage[] {
    const known =
      this.answers.get(messageId) ?? this.libraryChannel.state.threads[messageId]?.map(messageOf) ?? NO_MESSAGES;
    this.answers.set(messageId, known);
    return known;
  }

  async loadAnswers(messageId: string): Promise<void> {
    await this.libraryChannel.getReplies(messageId, { limit: 300 });
    this.handleChange();
  }

  /** Adds a message to the library's state, and dispatches the event that makes its screens draw it. */
  private show(message: MessageResponse): void {
    this.libraryChannel.state.addMessageSorted(message, true);
    this.client.dispatchEvent({ type: 'message.updated', cid: this.libraryChannel.cid, message });
  }

  /** Makes the service's own screens show earlier messages that are still unsent. */
  showUnsent(unsent: readonly UnsentMessage[], threadId?: string): void {
    const { state, cid } = this.libraryChannel;
    const shown = threadId ? (state.threads[threadId] ?? []) : state.messages;
    for (const { source } of unsent) {
      const message = source as Message | undefined;
      if (!message || state.findMessage(message.id ?? '', message.parent_id)) continue;
      this.show({ ...message, user: this.client.user, status: 'failed' } as unknown as MessageResponse);
    }
    // Remove the messages that their writer has deleted meanwhile.
    for (const message of [...shown]) {
      if (message.status !== 'failed' || unsent.some(({ id }) => id === message.id)) continue;
      this.client.dispatchEvent({ type: 'message.deleted', hard_delete: true, cid, message: message as never });
    }
  }

  async send({ id, text, pictures = [], answerTo, source }: NewMessage): Promise<Refusal | undefined> {
    const attachments = pictures.map(({ url, width, height }) => ({
      type: 'image',
      image_url: url,
      original_width: width,
      original_height: height,
    }));
    try {
      const { message } = await this.libraryChannel.sendMessage(
        source ?? { id, text, attachments, parent_id: answerTo },
      );
      // The service's filters have stopped the message, and it was not stored.
      if (message.type === 'error') return 'unwanted';
      this.show(message);
    } catch (error) {
      const refusal = refusalIn(error);
      if (!refusal) throw error;
      // The service also refuses an id that it knows: an earlier try has arrived, and only its answer was lost.
      const known = await this.client.getMessage(id).catch((lookupError) => {
        if (!refusalIn(lookupError)) throw lookupError;
      });
      if (!known) return refusal;
      this.show(known.message);
    }
    return undefined;
  }

  async uploadPicture({ file, width, height }: LocalPicture): Promise<ChatPicture> {
    const name = 'name' in file ? String(file.name) : 'picture.jpg';
    const answer = await this.libraryChannel.sendImage(file as File, name, file.type);
    return { url: answer.file, width, height };
  }

  async markRead(): Promise<void> {
    await this.libraryChannel.markRead();
  }

  async setMuted(isMuted: boolean): Promise<void> {
    await (isMuted ? this.libraryChannel.mute() : this.libraryChannel.unmute());
  }
}
