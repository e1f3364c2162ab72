/*
 * Serves a member's notifications, newest first, and remembers when the member last looked at
 * them. The list is filtered on each request, so blocking somebody also hides the notifications
 * that they caused earlier.
 */
import { listOf, numberOf, pageOf } from '../frame/parameters';
import { Refusal } from '../frame/Refusal';
import { memberOf, type SandboxApp, viewerOf } from '../frame/viewer';
import { notificationRecord } from '../records/notifications';
import { isBlocked } from '../records/people';
import type { World } from '../world/World';

export function register(app: SandboxApp, world: World): void {
  app.get('/api/v1/actions/query', (c) => {
    const viewer = viewerOf(c);
    // A visitor who is not logged in gets an empty list and no error, while storing the date below
    // needs a member.
    if (!viewer) return c.json([]);
    const types = listOf(c, 'type', '+');
    const from = numberOf(c, 'from', 0);
    // `from` is a time in milliseconds, and its default of 0 sets no limit for dates since 1970.
    // The dates are compared as text when sorting, which matches their order in time as long as
    // they share one ISO form.
    const wanted = world.notifications
      .filter(
        ({ sender, receiver, type, createdAt }) =>
          receiver === viewer._id &&
          !isBlocked(viewer, sender) &&
          types.includes(type) &&
          Date.parse(createdAt) >= from,
      )
      .sort((a, b) => b.createdAt.localeCompare(a.createdAt));
    return c.json(pageOf(c, wanted, 100).map((row) => notificationRecord(world, row, viewer)));
  });

  /** Stores when the member last looked at the list. */
  app.put('/api/v1/users/update/checkedNotification', async (c) => {
    const member = memberOf(c);
    const { checkedNotification } = await c.req.json();
    if (Number.isNaN(Date.parse(checkedNotification))) throw new Refusal(400, 'A date is missing');
    member.checkedNotification = checkedNotification;
    return c.json({ success: true });
  });
}
