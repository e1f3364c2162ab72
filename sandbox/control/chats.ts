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
  ['', 'Words alone'],
  ['picture', 'A picture too'],
];
const taps: Option[] = [
  ['', 'and is left alone'],
  ['tapped', 'and its push message is tapped'],
  ['launch', 'and its push message is tapped while the app is closed'],
];

/** Lets other members write to whoever tries the app. */
export const chats: ControlSection = {
  title: 'Chat',
  draw({ world }) {
    const [first] = receivers(world);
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
        ${choice('With it comes', 'extra', extras)} ${choice('It arrives', 'arrives', taps)}
        <button class="quiet" name="command" value="write">Write</button>
      `)}
      ${form(html`
        <p class="soft">
          ${world.chat.hasCompany ? 'Members whose app is closed answer by themselves.' : 'Nobody answers by themselves.'}
        </p>
        <button class="quiet" name="command" value="${world.chat.hasCompany ? 'beSilent' : 'beCompany'}">
          ${world.chat.hasCompany ? 'Let them be silent' : 'Let them answer'}
        </button>
      `)}
    `;
  },
  commands: {
    write({ world }, { to, username, text = '', extra, arrives }) {
      const member = receiverNamed(world, to);
      const author = found(memberNamed(world, username), 'member');
      if (author === member) throw new Refusal(400, 'Nobody writes to themself');
      if (!text.trim()) throw new Refusal(400, 'The message is empty');
      const channel = openConversation(world, [author.streamId, member.streamId]);
      const image_url = pictureAddress('bowl', text);
      const attachments = extra ? [{ type: 'image', image_url, original_width: 1080, original_height: 1080 }] : [];
      const message = say(world, channel, { author: author.streamId, text, attachments });
      if (!arrives) return `${author.username} has written to ${member.username}.`;
      const phones = tellPhones(world, message, [member.streamId], arrives as Push['arrives']);
      return phones
        ? `${member.username} has tapped the message.`
        : `The chat knows no phone of ${member.username} that is on. Open the chat in the app first.`;
    },
    beCompany({ world }) {
      world.chat.hasCompany = true;
      return 'They answer from now on.';
    },
    beSilent({ world }) {
      world.chat.hasCompany = false;
      return 'They are silent from now on.';
    },
  },
};
