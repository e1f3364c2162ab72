import { useEffect, useSyncExternalStore } from 'react';

import { now } from '@/platform/now';
import { useAppSelector } from '@/state/hooks';

import { fetchFlag } from './featureFlags';

interface Reading {
  value: boolean;
  reloginCount: number;
  startedAt: number;
}

/** In ms. After this time, the next component that mounts has the flag read again. */
const lifetime = 60_000;

const readings = new Map<string, Reading>();
const listeners = new Set<() => void>();

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

async function read(key: string, defaultValue: boolean, reloginCount: number): Promise<void> {
  const known = readings.get(key);
  if (known?.reloginCount === reloginCount && now() - known.startedAt < lifetime) return;
  const reading = { value: known?.value ?? defaultValue, reloginCount, startedAt: now() };
  readings.set(key, reading);
  const value = await fetchFlag(key, defaultValue);
  if (readings.get(key) !== reading) return;
  readings.set(key, { ...reading, value });
  for (const listener of [...listeners]) listener();
}

/** `useFeatureFlag` for components that are on a screen many times, such as photos: one reading serves them all. */
export function useSharedFeatureFlag(key: string, defaultValue = false): [boolean] {
  const reloginCount = useAppSelector((state) => state.app.featureFlag.reloginCount);
  const value = useSyncExternalStore(subscribe, () => readings.get(key)?.value ?? defaultValue);

  useEffect(() => void read(key, defaultValue, reloginCount), [key, defaultValue, reloginCount]);

  return [value];
}
