import type { ChatChannel, ChatDevice, ChatMessage } from '../world/rows/chat';
import type { Push } from '../world/Phones';
import type { World } from '../world/World';
import type { ChatEvent } from './ChatLines';
import { channelRecord, chatUser, cidOf, CHANNEL_TYPE, messageRecord } from './records';
import { unreadTotals } from './unread';

/** Tells everybody who has the conversation open. */
export function tellWatchers(world: World, channel: ChatChannel, event: ChatEvent): void {
  const about = {
    cid: cidOf(channel._id),
    channel_id: channel._id,
    channel_type: CHANNEL_TYPE,
    created_at: world.clock.iso(),
  };
  for (const member of channel.members) {
    for (const line of world.chat.lines.of(member)) {
      if (line.watched.has(channel._id)) line.receive({ ...about, ...event });
    }
  }
}

/** Sends an event to all devices of a member, with their unread totals. */
export function tellMember(world: World, member: string, event: ChatEvent): void {
  const told = { created_at: world.clock.iso(), ...unreadTotals(world, member), ...event };
  for (const line of world.chat.lines.of(member)) line.receive(told);
}

/** The data of the service's push messages. For iPhones it is shorter, and inside `stream`. */
export function pushData(provider: ChatDevice['provider'], { _id: id, channel }: Pick<ChatMessage, '_id' | 'channel'>) {
  const data = { sender: 'stream.chat', version: 'v2', type: 'message.new', id, cid: cidOf(channel) };
  return provider === 'apn' ? { stream: data } : { ...data, channel_type: CHANNEL_TYPE, channel_id: channel };
}

/** Sends the service's push message to the phones of these users. Returns how many apps have got it. */
export const tellPhones = (world: World, message: ChatMessage, users: string[], arrives?: Push['arrives']): number =>
  world.chat.devices
    .filter(({ user }) => users.includes(user))
    .map(({ _id, provider }) =>
      world.phones.send(_id, { data: pushData(provider, message), message: message.text, arrives }),
    )
    .reduce((sum, count) => sum + count, 0);

/** Sends push messages about a message, even to members who have the conversation open. */
function push(world: World, channel: ChatChannel, message: ChatMessage): void {
  const { author, quietFor = [] } = message;
  tellPhones(
    world,
    message,
    channel.members.filter((member) => member !== author && !quietFor.includes(member)),
  );
}

/**
 * Sends a new message to all clients and phones of the members. Clients that do not have the conversation open get it
 * as a notification, but hear nothing of replies in a thread.
 */
export function tellOfMessage(world: World, channel: ChatChannel, message: ChatMessage): void {
  const about = { cid: cidOf(channel._id), channel_id: channel._id, channel_type: CHANNEL_TYPE };
  const user = chatUser(world, message.author);
  for (const member of channel.members) {
    const record = messageRecord(world, message, member);
    const told = { ...about, user, message: record, created_at: message.createdAt, ...unreadTotals(world, member) };
    for (const line of world.chat.lines.of(member)) {
      if (line.watched.has(channel._id)) line.receive({ type: 'message.new', ...told });
      else if (!message.parent) {
        line.receive({ type: 'notification.message_new', channel: channelRecord(world, channel, member), ...told });
      }
    }
  }
  push(world, channel, message);
}
