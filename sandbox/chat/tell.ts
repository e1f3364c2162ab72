import type { ChatChannel, ChatDevice, ChatMessage } from '../world/rows/chat';
import type { Push } from '../world/Phones';
import type { World } from '../world/World';
import type { ChatEvent } from './ChatLines';
import { channelRecord, chatUser, cidOf, CHANNEL_TYPE, messageRecord } from './records';
import { unreadTotals } from './unread';

/** Tells everybody who has the conversation open. */
export function tellWatchers(world: World, channel: ChatChannel, event: ChatEvent): void {
  const place = {
    cid: cidOf(channel._id),
    channel_id: channel._id,
    channel_type: CHANNEL_TYPE,
    created_at: world.clock.iso(),
  };
  for (const member of channel.members) {
    for (const line of world.chat.lines.of(member)) {
      if (line.watched.has(channel._id)) line.receive({ ...place, ...event });
    }
  }
}

/** Tells one member on all their devices, with what they have not read. */
export function tellMember(world: World, member: string, event: ChatEvent): void {
  const told = { created_at: world.clock.iso(), ...unreadTotals(world, member), ...event };
  for (const line of world.chat.lines.of(member)) line.receive(told);
}

/** What comes with a push message of the service: to iPhones less, and in a place of its own. */
export function pushData(provider: ChatDevice['provider'], { _id: id, channel }: Pick<ChatMessage, '_id' | 'channel'>) {
  const data = { sender: 'stream.chat', version: 'v2', type: 'message.new', id, cid: cidOf(channel) };
  return provider === 'apn' ? { stream: data } : { ...data, channel_type: CHANNEL_TYPE, channel_id: channel };
}

/** Push messages as the service sends them. Answers how many apps have got one. */
export const tellPhones = (world: World, message: ChatMessage, users: string[], arrives?: Push['arrives']): number =>
  world.chat.devices
    .filter(({ user }) => users.includes(user))
    .map(({ _id, provider }) =>
      world.phones.send(_id, { data: pushData(provider, message), message: message.text, arrives }),
    )
    .reduce((sum, count) => sum + count, 0);

/** Whoever reads it at that moment gets one, too. */
function push(world: World, channel: ChatChannel, message: ChatMessage): void {
  const { author, quietFor = [] } = message;
  tellPhones(
    world,
    message,
    channel.members.filter((member) => member !== author && !quietFor.includes(member)),
  );
}

/** Those who have the conversation open get the message; the others hear that there is one. */
export function tellOfMessage(world: World, channel: ChatChannel, message: ChatMessage): void {
  const place = { cid: cidOf(channel._id), channel_id: channel._id, channel_type: CHANNEL_TYPE };
  const user = chatUser(world, message.author);
  for (const member of channel.members) {
    const record = messageRecord(world, message, member);
    const told = { ...place, user, message: record, created_at: message.createdAt, ...unreadTotals(world, member) };
    for (const line of world.chat.lines.of(member)) {
      if (line.watched.has(channel._id)) line.receive({ type: 'message.new', ...told });
      else if (!message.parent) {
        line.receive({ type: 'notification.message_new', channel: channelRecord(world, channel, member), ...told });
      }
    }
  }
  push(world, channel, message);
}
