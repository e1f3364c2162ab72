/*
 * Gives request handlers the rows that a request is about, bound to one world. Access rests on
 * `conversation`, which lets only members through; `messageAt` goes through it as well, so a
 * message can be reached only by members of its channel.
 */
import type { SandboxContext } from '../frame/viewer';
import type { ChatChannel } from '../world/rows/chat';
import type { World } from '../world/World';
import { chatError } from './chatError';
import { userOfToken } from './userOfToken';

/** Functions that find the user, conversation and message of a request, or throw the chat service's error. */
export function requestReader(world: World) {
  const { channels, messages } = world.chat;
  const userOf = (c: SandboxContext) => userOfToken(world, c.req.header('Authorization'));

  // The id comes from the route unless the caller passes one, as `messageAt` does with the channel
  // of its message.
  function conversation(c: SandboxContext, id = c.req.param('id') ?? ''): ChatChannel {
    const channel = channels.get(id);
    if (!channel) throw chatError(404, 16, `Can't find channel with id messaging:${id}`);
    if (!channel.members.includes(userOf(c))) throw chatError(403, 17, 'Only its members may see this channel');
    return channel;
  }

  function messageAt(c: SandboxContext) {
    const message = messages.get(c.req.param('message'));
    if (!message) throw chatError(404, 16, 'There is no such message');
    return { message, channel: conversation(c, message.channel), user: userOf(c) };
  }

  // `Body` is only asserted: nothing here compares the JSON with it.
  const bodyOf = <Body>(c: SandboxContext) => c.req.json() as Promise<Body>;

  return { userOf, conversation, messageAt, bodyOf };
}
