import { appState } from '../appState';
import { StreamClient } from './StreamClient';

export const chat = new StreamClient();

// The service can be set to push only to members who are not connected, so the app disconnects in the background.
appState.onChange((state) => {
  if (state === 'background') chat.pause();
  if (state === 'active') chat.resume();
});
