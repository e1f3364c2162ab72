import { execFileSync } from 'node:child_process';
import path from 'node:path';

const cacheOfBuildWith = (settings: Record<string, string>) =>
  execFileSync(process.execPath, ['-p', 'require("./metro.config").cacheVersion'], {
    cwd: path.dirname(__dirname),
    env: { ...process.env, ...settings },
    encoding: 'utf8',
  });

test('a build with other settings does not take the former ones from the cache', () => {
  const [first, other, again] = ['https://a.example/', 'https://b.example/', 'https://a.example/'].map((root) =>
    cacheOfBuildWith({ EXPO_PUBLIC_API_ROOT: root }),
  );
  expect(first).not.toBe(other);
  expect(first).toBe(again);
});
