/*
 * Seeds the demo member's chats: one channel with two members for each scripted conversation, with
 * its messages, thread replies and read marks. The scripts hold only relative times, which are
 * turned into dates counted back from the world's clock, so the conversations keep their age
 * whenever the seed runs. The people have to be in the world beforehand, because both sides of a
 * chat are looked up by username. Each channel is added before its messages, which refer to its
 * id, and gets its read marks last, when the times of the messages are known.
 */
import type { Attachment } from 'stream-chat';

import { idOfMembers } from '../chat/talk';
import { type Motif, pictureAddress } from '../media/drawPicture';
import { idOf } from '../world/ids';
import type { World } from '../world/World';

/**
 * In milliseconds, the unit in which the times below are counted.
 */
const minute = 60_000;

/** A message by "r", the demo member (Robin), or "o", the other one. `replies` are in its thread. */
type Line = [by: 'r' | 'o', minutesLater: number, text: string, picture?: [motif: Motif, name: string], replies?: Reply[]];
/**
 * Replies have no time of their own; they follow the message they belong to at intervals of one
 * minute.
 */
type Reply = [by: 'r' | 'o', text: string];

/**
 * A chat between the demo member and one other person, written down from the oldest line to the
 * newest.
 */
interface Conversation {
  /**
   * Username of the other person. It is also part of the message ids, so a second conversation
   * with the same person would produce the same ids again.
   */
  with: string;
  /** The age of the last message. */
  minutesAgo: number;
  /**
   * Must be in order of time, as `minutesLater` counts from the line before and not from the
   * start.
   */
  lines: Line[];
  /** How many of the last messages the demo member has not read. */
  unread?: number;
}

/**
 * The diary below walks through the soups and the verdicts with the same day number. As there are
 * 10 soups and 7 verdicts, with no common divisor, a pair comes back only after 70 days. Day index
 * 10, for example, is "Soup 11: Laksa" again, but with verdict 10 % 7 = 3, "was better on the
 * second day", instead of "needs more lime". Adding four soups would make it 14 and 7, and each
 * soup would then keep one verdict for good.
 */
const soups = ['Laksa', 'Ramen', 'Pho', 'Minestrone', 'Dal', 'Miso soup', 'Borscht', 'Tom yum', 'Harira', 'Gumbo'];
/**
 * Each has to continue a sentence that begins with "It" and must not end with a full stop, because
 * the diary adds both.
 */
const verdicts = [
  'needs more lime', 'is a hug in a bowl', 'wants another hour on the stove', 'was better on the second day',
  'has won over my neighbour', 'could do with crispy shallots', 'is what rain was made for',
];

/** Generated messages, one soup a day: far more than fit on one screen. */
const soupDiary: Line[] = Array.from({ length: 180 }, (_, day): Line[] => [
  ['o', 900, `Soup ${day + 1}: ${soups[day % soups.length]}. It ${verdicts[day % verdicts.length]}.`],
  ...(day % 3 === 0 ? [['r', 35, day % 2 ? 'Noted. Saving this one.' : 'I would have seconds.'] as Line] : []),
]).flat();

/**
 * The first conversation is the long one: the diary contributes 180 entries and 60 responses, one
 * on every third day, which makes 245 lines with the five around it. They stretch over 164,177
 * minutes, about 114 days. The others are short and cover a picture, a thread, an unread message
 * and text in other languages.
 */
const conversations: Conversation[] = [
  {
    with: 'mayalim',
    minutesAgo: 14,
    lines: [
      ['r', 0, 'You have started a soup diary? Can I subscribe?'],
      ['o', 12, 'You can. One soup a day, no mercy.'],
      ...soupDiary,
      ['r', 60, 'I am coming over. Which floor?'],
      ['o', 4, 'Fourth. Bring the good bowls 🍜'],
      ['o', 1, 'And the crispy tempeh, if there is any left.'],
    ],
    unread: 2,
  },
  {
    with: 'weichen',
    minutesAgo: 500,
    lines: [
      ['o', 0, 'Your schnitzel review made the whole kitchen blush.'],
      ['r', 7, 'It earned it. How do you get the crust like that?'],
      ['o', 3, 'Panko, rice flour, and patience. Today’s batch:', ['bowl', 'oyster-mushroom-schnitzel']],
      ['r', 2, 'I can hear it through the screen.', undefined, [['o', 'That is the point!'], ['r', 'Saving me a table on Friday?'], ['o', 'Seven o’clock, by the window.']]],
    ],
  },
  {
    with: 'zorvela-merch',
    minutesAgo: 95,
    lines: [
      ['r', 0, 'Hello! Does the tote bag survive a washing machine?'],
      ['o', 44, 'Hi Robin! At 30 degrees, yes. It has survived our whole team.'],
    ],
    unread: 1,
  },
  {
    with: 'jonas_b',
    minutesAgo: 4600,
    lines: [
      ['o', 0, 'Guten Tag! Is the monstera cutting still there?'],
      ['r', 16, 'It is, and it has grown a new leaf since you asked.'],
      ['o', 5, 'Then I will take both of you. I mean, both leaves.'],
      ['r', 2, 'Pick it up whenever you are in Singapore 😄'],
    ],
  },
  {
    with: 'amelie',
    minutesAgo: 12000,
    lines: [
      ['o', 0, 'Coucou ! Tu as goûté le camembert de l’article ?'],
      ['r', 31, 'Oui! Two nights out of the fridge and nobody at the table guessed.'],
    ],
  },
];

/** What the demo member and others have written to each other. */
export function addConversations({ chat, clock, people }: World): void {
  const robin = people.named('robin').streamId;
  // `with` is a reserved word and cannot name a variable, hence the new name.
  for (const { with: username, minutesAgo, lines, unread = 0 } of conversations) {
    const other = people.named(username).streamId;
    const members = [robin, other];
    const by = (who: 'r' | 'o') => (who === 'r' ? robin : other);
    // Sum of all gaps, and so the time from the start of the channel to its last line. Thread
    // replies are not included.
    const duration = lines.reduce((sum, [, minutesLater]) => sum + minutesLater, 0);
    // Starts early enough for the last line to be exactly `minutesAgo` old. For "jonas_b" the gaps
    // are 0 + 16 + 5 + 2 = 23 minutes, so the channel begins 4,623 minutes ago and its last
    // message is 4,600 minutes old.
    let time = clock.now() - (minutesAgo + duration) * minute;
    const channel = chat.channels.add({
      _id: idOfMembers(members), name: members.join('-'), members, createdBy: robin, createdAt: new Date(time).toISOString(),
      readUntil: {}, mutedBy: [], hiddenFrom: [],
    });
    // Adds the messages and collects their times for the read marks in one pass. The callback
    // moves `time` forward, so it depends on running once for each line and in order.
    const times = lines.map(([who, minutesLater, text, picture, replies = []], index) => {
      time += minutesLater * minute;
      const createdAt = new Date(time).toISOString();
      // Built from the position in the script, so the same script asks for the same ids on every
      // run. A line inserted in the middle shifts the ids of those after it; a line added at the
      // end leaves the others as they are.
      const _id = idOf(`chat/${username}/${index}`);
      const attachments: Attachment[] = picture
        ? [{ type: 'image', image_url: pictureAddress(...picture), original_width: 1080, original_height: 1080 }]
        : [];
      // Comes before the replies, which name this message as their `parent`.
      chat.messages.add({ _id, channel: channel._id, author: by(who), text, attachments, reactions: [], createdAt });
      // Replies are dated from the parent without moving `time`, so a thread does not delay the
      // next line. The three replies to a message that is 500 minutes old are 499, 498 and 497
      // minutes old.
      replies.forEach(([replier, reply], replyIndex) =>
        chat.messages.add({
          _id: idOf(`chat/${username}/${index}/${replyIndex}`), channel: channel._id, author: by(replier), text: reply, attachments: [],
          reactions: [], parent: _id, createdAt: new Date(time + (replyIndex + 1) * minute).toISOString(),
        }),
      );
      return createdAt;
    });
    // The demo member has read up to the message before the unread ones: with `unread` 2 that is
    // `times.at(-3)`, with 0 the last message. If `unread` covers all lines, `at` gives undefined
    // and the mark falls back to the creation of the channel. The other person has read everything
    // in the main conversation.
    channel.readUntil = { [robin]: times.at(-1 - unread) ?? channel.createdAt, [other]: times.at(-1) ?? channel.createdAt };
  }
}
