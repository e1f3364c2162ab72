import { config } from '@/app/config';
import { buildShortLink } from '@/platform/shortLinks';

/** The member who invites, such as the viewer's own record. */
export interface Invitation {
  _id?: string;
  username?: string;
  /** The charity with which the new member begins, and how it was found. */
  preferredPartner?: string | null;
  preferredPartnerSource?: string | null;
  isAmbassador?: boolean;
  /** Only ambassadors have one. */
  referralCode?: string;
}

export const isFromAmbassador = ({ isAmbassador, referralCode }: Invitation): boolean =>
  isAmbassador ?? Boolean(referralCode);

/** A link that opens the sign-up and tells who has invited the new member. */
export function generateInviteLink(invitation: Invitation): Promise<string> {
  const { _id, username, preferredPartner, preferredPartnerSource } = invitation;
  const referralType = isFromAmbassador(invitation) ? 'ambassador' : 'user';
  const user = { _id, username, preferredPartner, preferredPartnerSource, referralType };
  const query = new URLSearchParams({ deep_link_value: JSON.stringify({ user }) });
  return buildShortLink({
    link: `${config.sharing.signUpUrl}?${query}`,
    domainUriPrefix: config.sharing.inviteLinkDomain,
    analytics: { campaign: 'invite', medium: 'social' },
  });
}
