import type { ChatChannel, ChatMessage } from '../world/rows/chat';
import type { World } from '../world/World';
import { read, say } from './talk';

const READS_AFTER = 1200;
const ANSWERS_AFTER = 3500;

const toQuestions = [
  'Good question. Yes!',
  'Let me look, one moment…',
  'Only if you bring the tempeh.',
  'I would say tomorrow, around noon.',
];
const toPictures = ['That looks delicious!', 'Saving this. And the recipe?'];
const toWords = ['Ha, exactly.', 'Noted 🌱', 'Tell me more over soup?', 'That makes two of us.', 'Deal!'];

function answerTo({ text, attachments }: ChatMessage, index: number): string {
  const answers = attachments.length > 0 ? toPictures : /[?？]/.test(text) ? toQuestions : toWords;
  return answers[index % answers.length] ?? '';
}

/** An app connects to the chat only when it needs it, but always receives push messages while it is open. */
const hasAppOpen = ({ chat, people, phones }: World, member: string): boolean => {
  const pushTokens = people.find(({ streamId }) => streamId === member)?.pushTokens ?? [];
  return chat.lines.of(member).length > 0 || pushTokens.some(({ token }) => phones.tokens.includes(token));
};

/**
 * Lets another member of the conversation answer after a while, as company for somebody who tries the app alone.
 * Members with an open app answer for themselves.
 */
export function replyAutomatically(world: World, channel: ChatChannel, message: ChatMessage): void {
  const { chat } = world;
  const listener = channel.members.find((member) => member !== message.author && !hasAppOpen(world, member));
  if (!chat.hasAutomaticReplies || !listener) return;
  setTimeout(() => read(world, channel, listener), READS_AFTER).unref();
  setTimeout(() => {
    const index = chat.messages.filter(({ author }) => author === listener).length;
    say(world, channel, { author: listener, text: answerTo(message, index), parent: message.parent });
  }, ANSWERS_AFTER).unref();
}
