import { http } from '@/api/http';
import { config } from '@/app/config';

interface Letter {
  email: string;
  name: string;
  /** Empty for a visitor. */
  username: string;
  message: string;
}

/** Sends a message to the team, and resolves with whether that has worked. */
export const sendFeedback = (letter: Letter): Promise<boolean> =>
  http.post(config.api.contact, letter).then(
    () => true,
    () => false,
  );
