/*
 * Collects the signals, impressions and exceptions that the app sends, in three lists of
 * `world.reports`. Exceptions are stored as they come, and the other two are checked first.
 */
import { Refusal } from '../frame/Refusal';
import type { SandboxApp } from '../frame/viewer';
import type { World } from '../world/World';

const largestBatch = 50;

export function register(app: SandboxApp, { reports }: World): void {
  app.post('/signals', async (c) => {
    const signal = await c.req.json();
    if (!signal.uniqueId || !signal.signal || !signal.timestamp)
      throw new Refusal(400, 'A signal names its sender, kind and time');
    reports.signals.push(signal);
    return c.json({ success: true });
  });

  app.post('/api/v2/impressions', async (c) => {
    const batch = await c.req.json();
    // The array test is needed because strings have a length, too. A batch is stored whole or not
    // at all.
    if (!Array.isArray(batch) || batch.length === 0 || batch.length > largestBatch)
      throw new Refusal(400, `Send 1 to ${largestBatch} impressions`);
    reports.impressions.push(...batch);
    return c.json({ success: true });
  });

  app.post('/api/v1/app/exceptions', async (c) => {
    reports.exceptions.push(await c.req.json());
    return c.json({ success: true });
  });
}
