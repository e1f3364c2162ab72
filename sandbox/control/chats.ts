/*
 * Draws two forms, one that writes a chat message in the name of another member and one that turns
 * automatic replies on or off. `write` takes the same path as any message, through
 * `openConversation` and `say`, so clients and phones hear of it as usual. If the receiver is to
 * tap the push message, a second push follows, which says how it arrives. The switch is a flag on
 * `world.chat` that `replyAutomatically` reads.
 */
import { html } from 'hono/html';

import { tellPhones } from '../chat/tell';
import { openConversation, say } from '../chat/talk';
import { found, Refusal } from '../frame/Refusal';
import { pictureAddress } from '../media/drawPicture';
import { memberNamed } from '../world/identities';
import type { Push } from '../world/Phones';
import { choice, form, type Option } from './form';
import { receiverChoice, receiverNamed, receivers } from './receivers';
import type { ControlSection } from './section';

const extras: Option[] = [
  ['', 'Text only'],
  ['picture', 'Text and a picture'],
];
/**
 * The chosen value goes to `tellPhones` as `arrives`. `write` casts it, so the type checker does
 * not notice if a value here is not one of `Push['arrives']`.
 */
const taps: Option[] = [
  ['', 'Nothing'],
  ['tapped', 'Taps the push message'],
  ['launch', 'Taps the push message while the app is closed'],
];

/** Lets other members write to somebody who tries the app. */
export const chats: ControlSection = {
  title: 'Chat',
  draw({ world }) {
    const [first] = receivers(world);
    // Leaves out only the first receiver. The others may still appear in both lists, which is why
    // `write` compares the two members itself.
    const others = world.people.filter((person) => !person.isGone && person !== first).slice(0, 15);
    return html`
      ${form(html`
        ${receiverChoice(world)}
        ${choice(
          'From',
          'username',
          others.map(({ username }) => [username, username]),
        )}
        <label class="wide">Message <input name="text" value="Is the table still free on Friday?" required /></label>
        ${choice('Content', 'extra', extras)} ${choice('What the receiver does', 'arrives', taps)}
        <button class="quiet" name="command" value="write">Send</button>
      `)}
      ${form(html`
        <p class="soft">
          ${world.chat.hasAutomaticReplies ? 'Members whose app is closed reply automatically.' : 'Nobody replies automatically.'}
        </p>
        <button class="quiet" name="command" value="${world.chat.hasAutomaticReplies ? 'beSilent' : 'beCompany'}">
          ${world.chat.hasAutomaticReplies ? 'Turn replies off' : 'Turn replies on'}
        </button>
      `)}
    `;
  },
  commands: {
    write({ world }, { to, username, text = '', extra, arrives }) {
      const member = receiverNamed(world, to);
      const author = found(memberNamed(world, username), 'member');
      if (author === member) throw new Refusal(400, 'Members cannot write to themselves');
      if (!text.trim()) throw new Refusal(400, 'The message is empty');
      // The id of the conversation comes from the sorted members, so both directions lead to the
      // same one. The author is named first because the first member becomes the creator if it is
      // new.
      const channel = openConversation(world, [author.streamId, member.streamId]);
      const image_url = pictureAddress('bowl', text);
      const attachments = extra ? [{ type: 'image', image_url, original_width: 1080, original_height: 1080 }] : [];
      const message = say(world, channel, { author: author.streamId, text, attachments });
      if (!arrives) return `${author.username} has written to ${member.username}.`;
      // `say` has sent a push message already. This second one is tapped.
      const phones = tellPhones(world, message, [member.streamId], arrives as Push['arrives']);
      // The number of apps that got the push. It is 0 if the receiver has no device in
      // `world.chat.devices`, and then the message itself has still been written.
      return phones
        ? `${member.username} has tapped the push message.`
        : `The chat knows no running phone of ${member.username}. Open the chat in the app first.`;
    },
    beCompany({ world }) {
      world.chat.hasAutomaticReplies = true;
      return 'Members whose app is closed now reply automatically.';
    },
    // Stops only new replies. `replyAutomatically` checks the flag before it sets its timers, so
    // an answer that is already on its way still comes.
    beSilent({ world }) {
      world.chat.hasAutomaticReplies = false;
      return 'Nobody replies automatically any more.';
    },
  },
};
