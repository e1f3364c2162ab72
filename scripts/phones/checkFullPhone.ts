import type { System } from './buildBundle';
import type { Phones } from './startPhones';

/**
 * On a phone with full storage, a visitor sets the clock back while another app is in front, logs in, and writes a chat
 * message. Returns what went wrong.
 */
export async function checkFullPhone({ sandbox: { world }, start }: Phones, system: System): Promise<string[]> {
  const text = `From a full phone with ${system}`;
  const phone = await start(system, { isVisitor: true, storage: 'full' });
  const reports = [
    await phone.ask({ open: { name: 'AboutUs' }, steps: [{ press: 'Instagram' }, { clock: -2 }] }),
    await phone.ask({
      open: { name: 'SimpleSignUp' },
      steps: [{ press: 'email' }, { type: 'mayalim@sandbox.test' }, { press: 'Continue with email' }],
    }),
    await phone.ask({ steps: [{ press: 'password' }, { type: 'plant-based' }, { press: 'Login' }] }),
    await phone.ask({
      open: { name: 'Chat', params: { sellerId: world.people.named('priya')._id } },
      steps: [{ press: 'Send a message' }, { type: text }, { press: 'send-button' }],
    }),
  ];
  phone.close();
  const errors = reports.flatMap((report) => report.errors);
  const hasArrived = world.chat.messages.find((message) => message.text === text);
  return hasArrived ? errors : ['the message did not arrive', ...errors];
}
