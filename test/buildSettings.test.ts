/*
 * Checks what the settings of a build change: the cache version in the Metro config, and the code
 * that `withCampaigns` writes into the main Android class. Neither test makes a real build.
 */
import { execFileSync } from 'node:child_process';
import path from 'node:path';

import type { ExportedConfig } from 'expo/config-plugins';

import { withCampaigns } from '../plugins/withCampaigns';

/**
 * A new process loads the config afresh with these settings, so a module that an earlier call
 * loaded cannot answer for it.
 */
const cacheOfBuildWith = (settings: Record<string, string>) =>
  execFileSync(process.execPath, ['-p', 'require("./metro.config").cacheVersion'], {
    cwd: path.dirname(__dirname),
    env: { ...process.env, ...settings },
    encoding: 'utf8',
  });

test('a build with other settings has a cache of its own', () => {
  // The third run repeats the first, to show that the version follows from the setting and does
  // not change with each run.
  const [first, other, again] = ['https://a.example/', 'https://b.example/', 'https://a.example/'].map((root) =>
    cacheOfBuildWith({ EXPO_PUBLIC_API_ROOT: root }),
  );
  expect(first).not.toBe(other);
  expect(first).toBe(again);
});

test('the native apps start the marketing platform at the data centre of its account', async () => {
  const template = 'package com.app\n  override fun onCreate() {\n    super.onCreate()\n';
  const generate = async (account: Parameters<typeof withCampaigns>[1], contents = template) => {
    const app = { name: 'app', slug: 'app' };
    const { mods } = withCampaigns(app, account) as ExportedConfig;
    const answer = await mods?.android?.mainApplication?.({
      ...app,
      modRequest: {},
      modResults: { contents },
    } as never);
    // Undefined if the plugin registered no mod for the main application.
    return answer?.modResults.contents;
  };
  const account = { appKey: 'KEY', dataCentre: '3' };
  const generated = await generate(account);
  expect(generated).toContain('MoEngage.Builder(this, "KEY", DataCenter.DATA_CENTER_3)');
  // A generated project that is updated. A second import of the same class would not compile.
  expect(await generate(account, generated)).toBe(generated);
  await expect(generate({ appKey: 'KEY' })).rejects.toThrow('MOENGAGE_DATA_CENTER');
  expect(await generate({})).toBeUndefined();
});
