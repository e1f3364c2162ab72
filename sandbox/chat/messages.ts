/*
 * Handles the messages of a conversation: sending, uploads, replies, deletion and reactions.
 * Sending checks the content and then leaves the new row to `say`, whereas the routes for an
 * existing message get it from `messageAt`, along with its channel and the requesting user.
 * Deletions and reactions change that row in place, after which `tellWatchers` passes the news on.
 * Answers are built by `messageRecord` for the user who asked, so they must be built after the
 * change.
 */
import type { Attachment } from 'stream-chat';

import type { SandboxApp, SandboxContext } from '../frame/viewer';
import type { World } from '../world/World';
import { chatError } from './chatError';
import { pageOfMessages } from './pageOfMessages';
import { requestReader } from './requestReader';
import { chatUser, messageRecord } from './records';
import { replyAutomatically } from './replyAutomatically';
import { say } from './talk';
import { tellWatchers } from './tell';

interface Sent {
  id?: string;
  text?: string;
  attachments?: Attachment[];
  parent_id?: string;
}

/** Messages, with their uploads, replies and reactions. */
export function registerMessages(app: SandboxApp, world: World): void {
  const { chat, uploads } = world;
  const { userOf, conversation, messageAt, bodyOf } = requestReader(world);

  app.post('/stream/channels/messaging/:id/message', async (c) => {
    const channel = conversation(c);
    const author = userOf(c);
    const { message } = await bodyOf<{ message: Sent }>(c);
    const { id, text = '', attachments = [], parent_id: parent } = message;
    // Text of blanks alone counts as empty, but an attachment may stand without text.
    if (!text.trim() && attachments.length === 0) throw chatError(400, 4, 'A message needs a text or an attachment');
    // 5000 characters still pass and 5001 do not, counted before any trimming.
    if (text.length > 5000) throw chatError(400, 20, 'The message is too long');
    // A client may choose the id itself. Sending the same message again is then refused instead of
    // adding it twice.
    if (id && chat.messages.get(id))
      throw chatError(400, 4, `SendMessage failed with error: "a message with ID ${id} already exists"`);
    // Also refuses a parent that does not exist, since its channel is then undefined.
    if (parent && chat.messages.get(parent)?.channel !== channel._id)
      throw chatError(404, 16, 'There is no such thread');
    // `_id` is passed only if the client gave one.
    const said = say(world, channel, { ...(id && { _id: id }), author, text, attachments, parent });
    replyAutomatically(world, channel, said);
    return c.json({ message: messageRecord(world, said, author) }, 201);
  });

  const upload = async (c: SandboxContext) => {
    // Called for its checks alone, as the result is dropped. The stored file is not tied to the
    // conversation.
    conversation(c);
    const form = (await c.req.formData()) as unknown as { get(name: string): unknown };
    const file = form.get('file');
    // An ordinary text field arrives as a string, which is no `Blob`, and is refused like an empty
    // file.
    if (!(file instanceof Blob) || file.size === 0) throw chatError(400, 4, 'The file is missing');
    const id = world.newId();
    // The address in the answer contains this id, which is the key to the file.
    uploads.files.set(id, file);
    return c.json({ file: `sandbox://media/delivery/chat/${id}/public` }, 201);
  };
  app.post('/stream/channels/messaging/:id/image', upload);
  app.post('/stream/channels/messaging/:id/file', upload);

  app.get('/stream/messages/:message', (c) => {
    const { message, user } = messageAt(c);
    return c.json({ message: messageRecord(world, message, user) });
  });

  app.delete('/stream/messages/:message', (c) => {
    const { message, channel, user } = messageAt(c);
    if (message.author !== user) throw chatError(403, 17, 'Only its author may delete a message');
    // The row stays in the table and is only marked, so its replies keep their parent.
    message.deletedAt = world.clock.iso();
    // Watchers get a record built for no particular user; the author's answer is built for the
    // author.
    tellWatchers(world, channel, { type: 'message.deleted', message: messageRecord(world, message) });
    return c.json({ message: messageRecord(world, message, user) });
  });

  app.get('/stream/messages/:message/replies', (c) => {
    const { message, user } = messageAt(c);
    // Replies are found by their parent alone, then paged by the query string, whose values are
    // text.
    const replies = chat.messages.filter(({ parent }) => parent === message._id);
    return c.json({
      messages: pageOfMessages(replies, c.req.query()).map((reply) => messageRecord(world, reply, user)),
    });
  });

  app.post('/stream/messages/:message/reaction', async (c) => {
    const { message, channel, user } = messageAt(c);
    const { reaction } = await bodyOf<{ reaction: { type: string } }>(c);
    // A user has each type of reaction at most once on a message. A repeat adds nothing, but is
    // still announced and answered.
    const isThere = message.reactions.some((one) => one.user === user && one.type === reaction.type);
    if (!isThere) message.reactions.push({ type: reaction.type, user, createdAt: world.clock.iso() });
    const record = messageRecord(world, message, user);
    const made = record.own_reactions?.find(({ type }) => type === reaction.type);
    tellWatchers(world, channel, {
      type: 'reaction.new',
      message: record,
      reaction: made,
      user: chatUser(world, user),
    });
    return c.json({ message: record, reaction: made }, 201);
  });

  app.delete('/stream/messages/:message/reaction/:type', (c) => {
    const { message, channel, user } = messageAt(c);
    const type = c.req.param('type');
    // Has to be looked up before the next step removes it, since the event and the answer still
    // describe it.
    const reaction = messageRecord(world, message, user).own_reactions?.find((one) => one.type === type);
    // Both user and type must match: if a and b like a message and a also loves it, removing a's
    // like leaves b's like and a's love.
    message.reactions = message.reactions.filter((one) => one.user !== user || one.type !== type);
    const record = messageRecord(world, message, user);
    tellWatchers(world, channel, { type: 'reaction.deleted', message: record, reaction, user: chatUser(world, user) });
    return c.json({ message: record, reaction });
  });
}
