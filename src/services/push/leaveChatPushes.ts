import { http, outsideHttp } from '@/api/http';
import { expiryOf, isValid } from '@/api/session/expiry';
import { config } from '@/app/config';
import { chat } from '@/platform/chat/chat';

/** Chat tokens without an expiry date are always valid. */
const isUsable = (chatToken: string) => isValid(chatToken) || !expiryOf(chatToken);

/**
 * Stops the push messages that the chat service sends by itself. That needs the member's chat token: the one that they
 * had, or a new one that the server issues for `authorization`.
 */
export async function leaveChatPushes(token: string, authorization?: string, chatToken?: string | null): Promise<void> {
  const fetchChatToken = async (): Promise<string | undefined> => {
    if (!authorization) return undefined;
    const headers = { ...http.defaults.headers.common, Authorization: authorization };
    return (await outsideHttp.post(config.api.v2.messages.token, undefined, { headers })).data?.token;
  };
  const usable = chatToken && isUsable(chatToken) ? chatToken : await fetchChatToken();
  if (usable) await chat.removeDevice(token, usable);
}
