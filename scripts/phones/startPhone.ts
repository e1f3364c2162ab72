import { fork } from 'node:child_process';
import path from 'node:path';

import { root } from '../tasks.mjs';
import type { System } from './buildBundle';
import type { Sized } from './faults';
import type { Screen } from './layout/layOut';
import type { Step } from './native/finger';

export interface PhoneSettings {
  system: System;
  bundle: string;
  /** The compiled layout engine. */
  engine: string;
  /** The address of the sandbox. */
  sandbox: string;
  /** The address that opens the app. */
  link?: string;
  /** The data of the push message whose tap opens the app. */
  message?: object;
  /** What an earlier visit left in the app's storage. */
  stored: Record<string, string>;
  /** "full": it stores nothing more. "locked": what is stored cannot be read. */
  storage?: 'full' | 'locked';
  /** Such as "ja". */
  language: string;
  screen: Screen;
}

/** What a phone has to do before it reports on its screen. */
export interface Order {
  /** Words that must be on the screen before anything else happens. */
  awaits?: string;
  open?: { name: string; params?: object };
  /** What a person does on that screen. */
  steps?: Step[];
  /** The file for a drawing of the screen after the last step. */
  picture?: string;
  /** The file for the same screen as a `flowPage`. */
  flow?: string;
}

export interface Report {
  /** The route in front. */
  front: string | null;
  texts: string;
  /** All errors since the last order, even if the app has survived them. */
  errors: string[];
  /** How many modules have run since the start. */
  modulesRun: number;
  faults: string[];
  /** What may look wrong. Heights of texts are only estimates. */
  warnings: string[];
  /** Controls and pictures. */
  sizes: Sized[];
}

/** In ms; long enough for a busy machine. */
const timeout = 120_000;

/** Starts a simulated phone in its own process. */
export function startPhone(settings: PhoneSettings) {
  const phone = fork(path.join(root, 'scripts/phones/phoneProcess.ts'), [JSON.stringify(settings)], {
    cwd: root,
    execArgv: ['--import', 'tsx'],
    stdio: ['ignore', 'ignore', 'pipe', 'ipc'],
  });
  let errorOutput = '';
  phone.stderr?.on('data', (part) => (errorOutput = (errorOutput + part).slice(-2000)));
  const ended = new Promise<never>((_, reject) => {
    phone.on('error', reject);
    phone.on('exit', (code) => reject(new Error(`The simulated phone has exited with code ${code}:\n${errorOutput}`)));
  });
  ended.catch(() => {});
  return {
    /** Takes one order at a time. */
    async ask(order: Order): Promise<Report> {
      let timer: NodeJS.Timeout | undefined;
      const hangs = new Promise<never>((_, reject) => {
        timer = setTimeout(() => reject(new Error('The simulated phone no longer responds')), timeout);
      });
      const answer = new Promise<Report>((resolve) => phone.once('message', (given) => resolve(given as Report)));
      phone.send(order);
      return Promise.race([answer, ended, hangs]).finally(() => clearTimeout(timer));
    },
    close: () => void phone.kill('SIGKILL'),
  };
}
