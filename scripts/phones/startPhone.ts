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
  /** What a push message brings whose tap opens the app. */
  message?: object;
  /** What an earlier visit left in the app's storage. */
  stored: Record<string, string>;
  /** "full": it stores nothing more. "locked": what is stored cannot be read. */
  storage?: 'full' | 'locked';
  /** Such as "ja". */
  language: string;
  screen: Screen;
}

export interface Order {
  /** Words that must be on the screen before anything else happens. */
  awaits?: string;
  open?: { name: string; params?: object };
  /** What a person does there. */
  steps?: Step[];
  /** Where to draw the screen then. */
  picture?: string;
  /** Where to write the same views for a browser to lay out. */
  flow?: string;
}

export interface Report {
  /** The route in front. */
  front: string | null;
  texts: string;
  /** What the app has reported since the last order, also what does not end it. */
  errors: string[];
  /** How many modules have run since the start. */
  modulesRun: number;
  faults: string[];
  /** What may look wrong; heights of texts are only close. */
  doubts: string[];
  /** Controls and pictures. */
  sizes: Sized[];
}

/** Long enough for a machine that does other things as well. */
const patience = 120_000;

/** Starts the app on a phone of its own. */
export function startPhone(settings: PhoneSettings) {
  const phone = fork(path.join(root, 'scripts/phones/playedPhone.ts'), [JSON.stringify(settings)], {
    cwd: root,
    execArgv: ['--import', 'tsx'],
    stdio: ['ignore', 'ignore', 'pipe', 'ipc'],
  });
  let said = '';
  phone.stderr?.on('data', (part) => (said = (said + part).slice(-2000)));
  const ended = new Promise<never>((_, reject) => {
    phone.on('error', reject);
    phone.on('exit', (code) => reject(new Error(`The phone has ended with ${code}:\n${said}`)));
  });
  ended.catch(() => {});
  return {
    /** One order at a time. */
    async ask(order: Order): Promise<Report> {
      let timer: NodeJS.Timeout | undefined;
      const hangs = new Promise<never>((_, reject) => {
        timer = setTimeout(() => reject(new Error('The phone does not answer any more')), patience);
      });
      const answer = new Promise<Report>((resolve) => phone.once('message', (given) => resolve(given as Report)));
      phone.send(order);
      return Promise.race([answer, ended, hangs]).finally(() => clearTimeout(timer));
    },
    close: () => void phone.kill('SIGKILL'),
  };
}
