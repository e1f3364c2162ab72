/** A member, as the chat service knows them. */
export interface ChatUser {
  id: string;
  name?: string;
  image?: string;
}

export interface ChatPicture {
  url: string;
  width?: number;
  height?: number;
}

export interface ChatMessage {
  id: string;
  author: ChatUser;
  text: string;
  pictures: readonly ChatPicture[];
  /** In ms since 1970. */
  time: number;
  /** How many answers stand in its thread. */
  answers: number;
  isDeleted: boolean;
}

/** What is known of a conversation; a new object after every change. */
export interface ChatState {
  members: readonly ChatUser[];
  /** The oldest first. */
  messages: readonly ChatMessage[];
  hasOlder: boolean;
  unread: number;
  /** By member, until when they have read. */
  readUntil: Readonly<Record<string, number>>;
}

export interface NewMessage {
  /** Chosen by the sender: the service takes each only once, however often it is sent. */
  id: string;
  text: string;
  pictures?: readonly ChatPicture[];
  /** The message in whose thread it stands. */
  answerTo?: string;
  /** The whole of it, as the service's own screens have put it together. */
  source?: object;
}

/** Why the service does not take a message: its length, the writer's rights, a conversation that is gone, its words. */
export type Refusal = 'tooLong' | 'notAllowed' | 'gone' | 'unwanted';

/** One that nobody has received yet. */
export interface UnsentMessage extends NewMessage {
  time: number;
  /** What became of the last try; "lost" when nobody answered. */
  failure?: 'lost' | Refusal;
}

/** One conversation. After a log-out it is dead. */
export interface ChatChannel {
  /** The service's own, as pushes name it too. */
  readonly id: string;
  readonly getState: () => ChatState;
  /** Hears of every change, also of one that came while the line was down. */
  readonly subscribe: (listener: () => void) => () => void;
  loadOlder(): Promise<void>;
  /** The thread of a message, as far as it has been loaded; the same list until it changes. */
  getAnswers(messageId: string): readonly ChatMessage[];
  loadAnswers(messageId: string): Promise<void>;
  /** Answers why the service refuses the message; nothing when it has it, now or before. Rejects when nobody answers. */
  send(message: NewMessage): Promise<Refusal | undefined>;
  uploadPicture(picture: LocalPicture): Promise<ChatPicture>;
  markRead(): Promise<void>;
  setMuted(isMuted: boolean): Promise<void>;
}

export interface LocalPicture extends ChatPicture {
  file: Blob;
}

/** `inbox` leaves out what is muted, hidden or empty; `unread` puts what has not been read first. */
export type ChannelQuery = 'inbox' | 'unread' | 'all';

export interface ChatClient {
  /** Who is connected. */
  readonly userId: string | undefined;
  /** Rejects when nobody answers; then nobody is connected. */
  connect(user: ChatUser, getToken: () => Promise<string>): Promise<void>;
  disconnect(): Promise<void>;
  /** Hears the member's total of unread messages whenever the service tells it. */
  onUnreadTotal(listener: (total: number) => void): () => void;
  /** Hears when the line is back after it was down. */
  onRecovery(listener: () => void): () => void;
  /** Hears when conversations may have come, gone or changed their order. */
  onInboxChange(listener: () => void): () => void;

  openChannel(id: string): Promise<ChatChannel>;
  /** One that was open before, for whoever only wants to write there. */
  channelAt(id: string): ChatChannel;
  /** The one conversation with another member. */
  openChannelWith(userId: string): Promise<ChatChannel>;
  /** One page; an empty one ends the list. */
  findChannels(query: ChannelQuery, skip: number): Promise<ChatChannel[]>;

  muteUser(userId: string): Promise<void>;
  unmuteUser(userId: string): Promise<void>;
  isUserMuted(userId: string): boolean;

  addDevice(pushToken: string): Promise<void>;
  /** Takes a phone off the service in the name of whoever the token belongs to, connected or not. */
  removeDevice(pushToken: string, chatToken: string): Promise<void>;

  /** Has the person choose pictures; nothing for one that cannot be read. Only where the app draws the conversations itself. */
  choosePictures?(): Promise<(LocalPicture | undefined)[]>;
}
