import type { SharedContent, ShareOptions } from '@/platform/share.types';

/** The arguments of the share sheet: `share(payload.content, payload.options)`. */
export interface SharePayload {
  content: Required<SharedContent>;
  options: Required<ShareOptions>;
}

interface Shared {
  title: string;
  message?: string;
  url: string;
}

export const sharePayload = ({ title, message, url }: Shared): SharePayload => ({
  content: { title, message: message ? `${message} \n${url}` : url },
  options: { dialogTitle: title, subject: title },
});
