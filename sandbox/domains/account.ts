/*
 * Answers requests about a member's follows, referrals and blocks, and lets members change or end
 * their own account. A log-in lives in `accounts` and the profile in `people`, joined by
 * `accountId`, so a password change touches the first and a new user name the second. Letters and
 * farewells go to `world.mails` through `mailTeam`.
 */
import { pageOf } from '../frame/parameters';
import { found, Refusal } from '../frame/Refusal';
import { memberOf, ownerOf, type SandboxApp, type SandboxContext, viewerOf } from '../frame/viewer';
import { isBlocked, listedPerson } from '../records/people';
import { isUsername, memberNamed, setPassword } from '../world/identities';
import { newPerson } from '../world/newPerson';
import type { World } from '../world/World';

/** Follows, referrals, blocks, user names, passwords, letters to the team, and the end of an account. */
export function register(app: SandboxApp, world: World): void {
  const { accounts, people } = world;

  // Asked for users a and b by a viewer who follows only a, it answers a: true, b: false. Without
  // a viewer, every value is false.
  app.get('/api/v2/users/follow-status', (c) => {
    const followed = viewerOf(c)?.followedUsers ?? [];
    return c.json(Object.fromEntries((c.req.queries('users') ?? []).map((id) => [id, followed.includes(id)])));
  });

  // Serves both the count and the pages, so the two agree. A member stores only whom they follow;
  // followers are found by searching everybody. People for whom `isBlocked` holds are left out of
  // both.
  const listed = (c: SandboxContext) => {
    const { id = '', list } = c.req.param() as Record<string, string>;
    const { followedUsers } = found(people.get(id), 'member');
    const all =
      list === 'following' ? people.pick(followedUsers) : people.filter((person) => person.followedUsers.includes(id));
    return all.filter(({ _id }) => !isBlocked(viewerOf(c), _id));
  };
  app.get('/api/v2/users/:id/:list{following|followers}/count', (c) => c.json({ count: listed(c).length }));
  app.get('/api/v2/users/:id/:list{following|followers}', (c) =>
    c.json(pageOf(c, listed(c), 10).map((person) => listedPerson(person, viewerOf(c)))),
  );

  app.get('/api/v2/users/:id/referred/count', (c) => {
    const { _id } = found(people.get(c.req.param('id')), 'member');
    // Invited members who have since left no longer count.
    return c.json({ count: people.filter(({ invitedBy, isGone }) => invitedBy === _id && !isGone).length });
  });

  app.get('/api/v1/ambassadors/influencers/users/:id', (c) => {
    const { influencer, referralCode } = found(people.get(c.req.param('id')), 'member');
    if (!influencer) throw new Refusal(404, 'This member is no ambassador');
    return c.json({ referralCode });
  });

  app.put('/api/v1/users/:id/update/username', async (c) => {
    const viewer = ownerOf(c, c.req.param('id'));
    const { newUsername } = await c.req.json();
    if (!isUsername(newUsername)) throw new Refusal(400, 'InvalidUsernameError');
    const owner = memberNamed(world, newUsername);
    // The viewer's own name does not count as taken. A name in use is a normal answer with
    // `success: false`, unlike a malformed one, which is refused with 400.
    if (owner && owner !== viewer) return c.json({ success: false, error: 'DuplicateUserError' });
    viewer.username = newUsername;
    // An existing referral code follows the name, so "rosemary" gets "ROSEMARY". Members without a
    // code do not gain one.
    if (viewer.referralCode) viewer.referralCode = newUsername.toUpperCase();
    return c.json({ success: true });
  });

  app.put('/api/v1/users/update/password', async (c) => {
    const account = found(accounts.get(memberOf(c).accountId), 'account');
    const { password, newPassword = '' } = await c.req.json();
    // Eight characters are enough, seven are not. A missing new password counts as empty and is
    // refused too.
    if (newPassword.length < 8) throw new Refusal(400, 'The new password is too short');
    // A wrong current password changes nothing and is reported in the body, not by an error
    // status.
    if (password !== account.password) return c.json({ success: false });
    setPassword(account, newPassword);
    return c.json({ success: true });
  });

  /** Sends a mail to the team. The control page shows it. */
  const mailTeam = (subject: string, text: string) =>
    world.mails.add({ _id: world.newId(), to: 'the team', subject, text, sentAt: world.clock.iso() });

  app.post('/api/v1/email/contact', async (c) => {
    const { email, name, username, message } = await c.req.json();
    if (!email || !name || !message) throw new Refusal(400, 'The letter is not complete');
    // The user name is optional; without it, only the email stands in the brackets.
    mailTeam(`A letter from ${name} (${[username, email].filter(Boolean).join(', ')})`, message);
    return c.json({ success: true });
  });

  app.put('/api/v1/users/update/impactDiaryNotificationEnabled', async (c) => {
    memberOf(c).impactDiaryNotificationEnabled = Boolean((await c.req.json()).value);
    return c.json({ success: true });
  });

  // Makes the handlers for both routes. The id is always removed first and then added only for a
  // block, so blocking twice leaves one entry: blocking a in [a, b] gives [b, a], and unblocking
  // it gives [b].
  const changeBlock = (isBlocked: boolean) => async (c: SandboxContext) => {
    const viewer = ownerOf(c, c.req.param('id'));
    const { _id } = found(people.get((await c.req.json()).id), 'member');
    if (_id === viewer._id) throw new Refusal(400, 'Nobody blocks themself');
    viewer.blockedUsers = viewer.blockedUsers.filter((id) => id !== _id).concat(isBlocked ? _id : []);
    return c.json({ success: true });
  };
  app.patch('/api/v2/users/:id/block', changeBlock(true));
  app.patch('/api/v2/users/:id/unblock', changeBlock(false));

  /** The posts stay, but listings count as sold, since there is no seller any more. */
  app.delete('/api/v2/users/:id', async (c) => {
    const viewer = ownerOf(c, c.req.param('id'));
    const { username, deleteReason, reasonText } = await c.req.json();
    // The request must repeat the current user name exactly, before anything is changed.
    if (username !== viewer.username) throw new Refusal(400, 'The user name does not fit');
    mailTeam(`${username} has left`, [deleteReason, reasonText].filter(Boolean).join(': '));
    if (viewer.accountId) accounts.remove(viewer.accountId);
    const { _id } = viewer;
    // The new row keeps the `_id`, so posts that name this member still point to a person. An id
    // that ends in 12345678 gives the name "former-12345678".
    people.add(newPerson(world, { _id, username: `former-${_id.slice(-8)}`, email: '', isGone: true }));
    for (const person of people) person.followedUsers = person.followedUsers.filter((id) => id !== _id);
    // `filter` makes its own list first, so removing rows does not disturb the loop.
    for (const news of world.notifications.filter(({ sender }) => sender === _id)) world.notifications.remove(news._id);
    for (const { user, sales } of world.reviews) if (user === _id && sales) sales.status = 'sold';
    return c.json({ success: true });
  });
}
