/*
 * Lists the interests by their `order`, each named in the language asked for, or in English where
 * that name is missing.
 */
import type { SandboxApp } from '../frame/viewer';
import type { World } from '../world/World';

export function register(app: SandboxApp, { interests }: World): void {
  app.get('/api/v2/interests', (c) => {
    const language = c.req.query('language') ?? 'en';
    // `sort` works in place, so it gets a copy and the table stays as it is.
    const data = [...interests]
      .sort((a, b) => a.order - b.order)
      .map(({ _id: id, name, image, ...rest }) => ({
        id,
        name: name[language] ?? name.en,
        image: { path: image },
        ...rest,
      }));
    return c.json({ data });
  });
}
