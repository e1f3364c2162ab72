import type { SandboxApp } from '../frame/viewer';
import type { World } from '../world/World';

export function register(app: SandboxApp, { flags }: World): void {
  /**
   * The flag service's values for the user context "key". A value of one user is stored as "<key>:<flag>". The app has a
   * default for flags that are not set.
   */
  app.get('/flags', (c) => {
    const prefix = `${c.req.query('key') ?? ''}:`;
    const entries = Object.entries(flags);
    const forEverybody = entries.filter(([name]) => !name.includes(':'));
    const forThisUser = entries
      .filter(([name]) => name.startsWith(prefix))
      .map(([name, value]) => [name.slice(prefix.length), value]);
    return c.json(Object.fromEntries([...forEverybody, ...forThisUser]));
  });
}
