import { listOf, numberOf, pageOf } from '../frame/parameters';
import { type SandboxApp, viewerOf } from '../frame/viewer';
import { notificationRecord } from '../records/notifications';
import type { World } from '../world/World';

export function register(app: SandboxApp, world: World): void {
  app.get('/api/v1/actions/query', (c) => {
    const viewer = viewerOf(c);
    if (!viewer) return c.json([]);
    const types = listOf(c, 'type', '+');
    const from = numberOf(c, 'from', 0);
    const wanted = world.notifications
      .filter(
        ({ receiver, type, createdAt }) =>
          receiver === viewer._id && types.includes(type) && Date.parse(createdAt) >= from,
      )
      .sort((a, b) => b.createdAt.localeCompare(a.createdAt));
    return c.json(pageOf(c, wanted, 100).map((row) => notificationRecord(world, row, viewer)));
  });
}
