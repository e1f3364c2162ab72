import { appState } from '../appState';
import { StreamClient } from './StreamClient';

const client = new StreamClient();

/**
 * The service sends no push messages to a phone that keeps a line to it. So the line rests while the app is away.
 */
appState.onChange((state) => {
  const { source, userId } = client;
  if (!source || !userId) return;
  if (state === 'background') void source.closeConnection();
  if (state === 'active') void Promise.resolve(source.openConnection()).catch(() => {});
});

export const chat: StreamClient = client;
