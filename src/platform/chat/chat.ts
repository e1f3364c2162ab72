import { appState } from '../appState';
import { StreamClient } from './StreamClient';

export const chat = new StreamClient();

// The service can be set to send push messages only to whoever has no line to it. So the line rests while the app is away.
appState.onChange((state) => {
  if (state === 'background') chat.rest();
  if (state === 'active') chat.wake();
});
