/*
 * Serves all categories as one JSON list, without filters or pages.
 */
import type { SandboxApp } from '../frame/viewer';
import type { World } from '../world/World';

export function register(app: SandboxApp, { categories }: World): void {
  app.get('/api/v1/categories', (c) => c.json([...categories]));
}
