import type { ChatOverlay as ChatOverlayType } from './chat.types';

/** The browser's chat needs no layer of its own. */
export const ChatOverlay: ChatOverlayType = ({ children }) => children;
