import { Refusal } from '../frame/Refusal';
import { apiToken } from '../frame/tokens';
import { memberOf, type SandboxApp } from '../frame/viewer';
import type { World } from '../world/World';

export function register(app: SandboxApp, world: World): void {
  app.post('/api/v1/auth/login', async (c) => {
    const { email, password } = await c.req.json();
    if (!email || !password) throw new Refusal(400, 'MissingCredentialsError');
    const account = world.accounts.find((row) => row.email === String(email).toLowerCase());
    const person = account && world.people.find(({ accountId }) => accountId === account._id);
    if (!person || account.password !== password) throw new Refusal(400, 'IncorrectCredentialsError');
    return c.json({ success: true, token: apiToken(world, person) });
  });

  app.get('/api/v1/users/login-info', (c) => {
    const { _id, username } = memberOf(c);
    return c.json({ _id, username });
  });
}
