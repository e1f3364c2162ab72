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
  /** The number of answers in its thread. */
  answers: number;
  isDeleted: boolean;
}

/** What the app knows about a conversation; a new object after every change. */
export interface ChatState {
  members: readonly ChatUser[];
  /** The oldest first. */
  messages: readonly ChatMessage[];
  hasOlder: boolean;
  unread: number;
  /** The time up to which each member has read, by member id. */
  readUntil: Readonly<Record<string, number>>;
}

export interface NewMessage {
  /** Chosen by the sender. The service accepts each id only once, so a message can safely be sent again. */
  id: string;
  text: string;
  pictures?: readonly ChatPicture[];
  /** The message in whose thread this one belongs. */
  answerTo?: string;
  /** The complete message as the service's own screens have built it; sent in place of the other fields. */
  source?: object;
}

/**
 * Why the service refuses a message: it is too long, its writer may not write here ("notAllowed"), the conversation no
 * longer exists ("gone"), or the service does not accept the text ("unwanted").
 */
export type Refusal = 'tooLong' | 'notAllowed' | 'gone' | 'unwanted';

/** A message that the service does not have yet. */
export interface UnsentMessage extends NewMessage {
  time: number;
  /** Why the last try failed; "lost" when there was no answer. */
  failure?: 'lost' | Refusal;
}

/** One conversation. It no longer works after a log-out. */
export interface ChatChannel {
  /** The id at the chat service, which push messages contain, too. */
  readonly id: string;
  readonly getState: () => ChatState;
  /** Calls the listener after every change, even after one that was missed while the connection was down. */
  readonly subscribe: (listener: () => void) => () => void;
  loadOlder(): Promise<void>;
  /** The thread of a message, as far as it has been loaded; the same list until it changes. */
  getAnswers(messageId: string): readonly ChatMessage[];
  loadAnswers(messageId: string): Promise<void>;
  /** Resolves with the reason if the service refuses the message. Rejects if there is no answer. */
  send(message: NewMessage): Promise<Refusal | undefined>;
  uploadPicture(picture: LocalPicture): Promise<ChatPicture>;
  markRead(): Promise<void>;
  setMuted(isMuted: boolean): Promise<void>;
}

export interface LocalPicture extends ChatPicture {
  file: Blob;
}

/** `inbox` leaves out muted, hidden and empty conversations; `unread` begins with the unread ones. */
export type ChannelQuery = 'inbox' | 'unread' | 'all';

export interface ChatClient {
  /** The chat id of the member who is connected. */
  readonly userId: string | undefined;
  /** Rejects when the service does not answer; then nobody is connected. */
  connect(user: ChatUser, getToken: () => Promise<string>): Promise<void>;
  disconnect(): Promise<void>;
  /** The listener gets the total of the member's unread messages whenever the service reports it. */
  onUnreadTotal(listener: (total: number) => void): () => void;
  /** Calls the listener when the connection is back after it was down. */
  onRecovery(listener: () => void): () => void;
  /** Calls the listener when the conversations in the inbox, or their order, may have changed. */
  onInboxChange(listener: () => void): () => void;

  openChannel(id: string): Promise<ChatChannel>;
  /** Returns a conversation without loading it, which is enough to send a message. */
  channelAt(id: string): ChatChannel;
  /** The one conversation with another member. */
  openChannelWith(userId: string): Promise<ChatChannel>;
  /** Finds one page of conversations. An empty page is the end of the list. */
  findChannels(query: ChannelQuery, skip: number): Promise<ChatChannel[]>;

  muteUser(userId: string): Promise<void>;
  unmuteUser(userId: string): Promise<void>;
  isUserMuted(userId: string): boolean;

  addDevice(pushToken: string): Promise<void>;
  /** Removes a phone's push token from the service. `chatToken` says whose it is, so nobody has to be connected. */
  removeDevice(pushToken: string, chatToken: string): Promise<void>;

  /**
   * Lets the person choose pictures. Unreadable ones are undefined in the list. This function exists only where the app
   * draws the chat itself.
   */
  choosePictures?(): Promise<(LocalPicture | undefined)[]>;
}
