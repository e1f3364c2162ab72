import type { SandboxApp } from '../frame/viewer';
import type { World } from '../world/World';

export function register(app: SandboxApp, { flags }: World): void {
  /** The flag service's values for one user context; a flag that is not set takes the app's default. */
  app.get('/flags', (c) => {
    const own = `${c.req.query('key') ?? ''}:`;
    const entries = Object.entries(flags);
    const everybodys = entries.filter(([name]) => !name.includes(':'));
    const users = entries
      .filter(([name]) => name.startsWith(own))
      .map(([name, value]) => [name.slice(own.length), value]);
    return c.json(Object.fromEntries([...everybodys, ...users]));
  });
}
