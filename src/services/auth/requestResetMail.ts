import { http } from '@/api/http';
import { config } from '@/app/config';

interface Outcome {
  isSent: boolean;
  /** The server's own error message. */
  message?: string;
}

/** Asks for a mail with a link to choose a new password. */
export async function requestResetMail(email: string): Promise<Outcome> {
  try {
    const { data } = await http.post(`${config.api.auth.auth}sendPasswordReset`, { email });
    if (data?.success === true) return { isSent: true };
    return { isSent: false, ...(typeof data?.message === 'string' && data.message && { message: data.message }) };
  } catch {
    return { isSent: false };
  }
}
