/*
 * Answers with the one location stored in the world, whatever the caller's address, and collects
 * in `world.reports` the locations that the app sends.
 */
import { Refusal } from '../frame/Refusal';
import type { SandboxApp } from '../frame/viewer';
import type { World } from '../world/World';

export function register(app: SandboxApp, world: World): void {
  /** The outside service that locates the caller's IP address. */
  app.get('/ipinfo/json', (c) => {
    if (!c.req.query('token')) throw new Refusal(403, 'A token is missing');
    return c.json(world.ipLocation);
  });

  app.post('/api/v1/locations/ip', async (c) => {
    world.reports.locations.push(await c.req.json());
    return c.json({ success: true });
  });
}
