import { DEFAULT_AVATARS } from '@/app/constants/defaultAvatars';

/** The fields of a member on which their picture depends. */
export interface Pictured {
  avatar?: string | null;
  identity?: string | null;
}

type AvatarKey = keyof typeof DEFAULT_AVATARS;

const isAvatarKey = (identity: string): identity is AvatarKey => Object.hasOwn(DEFAULT_AVATARS, identity);

const findUserIdentity = ({ identity }: Pictured): AvatarKey =>
  identity && isAvatarKey(identity) ? identity : 'noIdentity';

/** The address of a member's photo, or of the picture that stands for their diet identity. */
export const findUserAvatar = (user: Pictured): string => user.avatar || DEFAULT_AVATARS[findUserIdentity(user)];
