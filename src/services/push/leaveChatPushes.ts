import { http, outsideHttp } from '@/api/http';
import { expiryOf, isValid } from '@/api/session/expiry';
import { config } from '@/app/config';
import { chat } from '@/platform/chat/chat';

/** A token need not have an expiry date. */
const isUsable = (chatToken: string) => isValid(chatToken) || !expiryOf(chatToken);

/**
 * The chat service sends its own push messages. It takes a phone off its list only with the member's chat token: the
 * one that they had, or a new one that the server issues for `authorization`.
 */
export async function leaveChatPushes(token: string, authorization?: string, chatToken?: string | null): Promise<void> {
  const ask = async (): Promise<string | undefined> => {
    if (!authorization) return undefined;
    const headers = { ...http.defaults.headers.common, Authorization: authorization };
    return (await outsideHttp.post(config.api.v2.messages.token, undefined, { headers })).data?.token;
  };
  const usable = chatToken && isUsable(chatToken) ? chatToken : await ask();
  if (usable) await chat.removeDevice(token, usable);
}
