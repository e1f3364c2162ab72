import type { System } from './buildBundle';
import type { Phones } from './startPhones';

const people = { android: 'kenji', ios: 'lucia' };

/**
 * Writes three chat messages: the service fails at the first, the answer to the second is lost, and the third is left as
 * a draft and sent later. Each has to arrive once. Only phones use the service's own chat screens, so no other test can
 * show this. Returns what went wrong.
 */
export async function checkChat({ sandbox: { world, refuse }, start }: Phones, system: System): Promise<string[]> {
  const other = world.people.named(people[system]);
  const open = { name: 'Chat', params: { sellerId: other._id } };
  const write = (text: string) => [{ press: 'Send a message' }, { type: text }, { press: 'send-button' }];
  const failOnce = (failure: { status: number; isDone?: boolean }) => {
    const channel = world.chat.channels.find(
      ({ members }) => members.includes(other.streamId) && members.length === 2,
    )?._id;
    refuse({ ...failure, path: new RegExp(`${channel}/message$`), times: 1 });
  };
  const phone = await start(system);
  const opened = await phone.ask({ open });
  failOnce({ status: 500 });
  const refused = await phone.ask({ steps: [...write('Refused'), { press: 'Refused' }] });
  failOnce({ status: 0, isDone: true });
  const unanswered = await phone.ask({ steps: write('#unanswered') });
  const half = await phone.ask({ steps: [{ type: 'Half a thought' }, { wait: 16 }] });
  const elsewhere = await phone.ask({ open: { name: 'Feed' } });
  const returned = await phone.ask({ open, steps: [{ press: 'send-button' }] });
  phone.close();

  const said = world.chat.messages.filter(
    ({ channel }) => world.chat.channels.get(channel)?.members.includes(other.streamId) === true,
  );
  const texts = said.map(({ text }) => text).join(', ');
  const notes = [opened, refused, unanswered, half, elsewhere, returned].flatMap(({ errors, faults }) => [
    ...errors,
    ...faults,
  ]);
  return texts === 'Refused, #unanswered, Half a thought' ? notes : [`the other member received: ${texts}`, ...notes];
}
