import { config } from '@/app/config';
import { buildShortLink } from '@/platform/shortLinks';

/** The member who invites somebody. */
export interface Inviter {
  _id?: string;
  username?: string;
  /** The id of the charity that the new member starts with, and how it was chosen (`getPreferredPartner`). */
  preferredPartner?: string | null;
  preferredPartnerSource?: string | null;
  isAmbassador?: boolean;
  /** Only ambassadors have a code. */
  referralCode?: string;
}

export const isInviterAmbassador = ({ isAmbassador, referralCode }: Inviter): boolean =>
  isAmbassador ?? Boolean(referralCode);

/** A link that opens the sign-up and tells who has invited the new member. */
export function generateInviteLink(inviter: Inviter): Promise<string> {
  const { _id, username, preferredPartner, preferredPartnerSource } = inviter;
  const referralType = isInviterAmbassador(inviter) ? 'ambassador' : 'user';
  const user = { _id, username, preferredPartner, preferredPartnerSource, referralType };
  const query = new URLSearchParams({ deep_link_value: JSON.stringify({ user }) });
  return buildShortLink({
    link: `${config.sharing.signUpUrl}?${query}`,
    domainUriPrefix: config.sharing.inviteLinkDomain,
    analytics: { campaign: 'invite', medium: 'social' },
  });
}
