import { http } from '@/api/http';
import { config } from '@/app/config';

interface Letter {
  email: string;
  name: string;
  /** Empty for a visitor. */
  username: string;
  message: string;
}

/** Writes to the team, and answers whether that has worked. */
export const sendFeedback = (letter: Letter): Promise<boolean> =>
  http.post(config.api.contact, letter).then(
    () => true,
    () => false,
  );
