/*
 * Puts its children inside the chat library's overlay provider, unchanged.
 */
import { OverlayProvider } from 'stream-chat-expo';

import type { ChatOverlay as ChatOverlayType } from './chat.types';

export const ChatOverlay: ChatOverlayType = ({ children }) => <OverlayProvider>{children}</OverlayProvider>;
