import { chat } from '@/platform/chat/chat';
import type { ChatClient } from '@/platform/chat/chat.types';

const shared: { client: ChatClient } = { client: chat };

/** The one chat client of the app. */
export const useStreamChat = (): { client: ChatClient } => shared;
