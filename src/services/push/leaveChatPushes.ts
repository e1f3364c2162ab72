import { http, outsideHttp } from '@/api/http';
import { expiryOf, isValid } from '@/api/session/expiry';
import { config } from '@/app/config';
import { chat } from '@/platform/chat/chat';

/** A token may say when it runs out, or not. */
const isUsable = (chatToken: string) => isValid(chatToken) || !expiryOf(chatToken);

/**
 * The chat service sends its push messages by itself, and takes a phone off its list in the name of its member: with
 * the token that they had for the chat, or else with a new one, for which the server knows them by `authorization`.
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
