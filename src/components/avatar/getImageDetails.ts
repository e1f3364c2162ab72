/*
 * Chooses the picture and the screen reader label for a business, a member or someone unknown. It
 * works from the given record and the default avatars alone, and `kind` decides which fields are
 * read.
 */
import { DEFAULT_AVATARS } from '@/app/constants/defaultAvatars';
import type { PictureReference } from '@/state/records/image';

import { findUserAvatar, type Pictured } from './findUserAvatar';

export interface PicturedBusiness {
  image?: PictureReference | null;
  name?: string;
}

export interface PicturedUser extends Pictured {
  _id?: string;
  username?: string;
}

interface ImageDetails {
  /**
   * Can be missing for a business only, so callers have to cope with having no picture there.
   */
  imageSource?: string;
  accessibilityLabel: string;
}

/**
 * The overloads tie each `kind` to its type of record. Callers do not see the wider signature of
 * the implementation.
 */
export function getImageDetails(entity: PicturedBusiness, kind: 'business'): ImageDetails;
export function getImageDetails(entity: PicturedUser, kind: 'user'): ImageDetails;
export function getImageDetails(entity: object, kind: 'others'): ImageDetails;

/**
 * The picture of a restaurant, brand or member, and its name. If it is not known who it is (`others`), a default
 * picture.
 */
export function getImageDetails(
  entity: PicturedBusiness & PicturedUser,
  kind: 'business' | 'user' | 'others',
): ImageDetails {
  if (kind === 'business') {
    const { image, name = '' } = entity;
    // `typeof null` is also 'object', hence the `?.`. Without a name, `trim` turns ' image' into
    // 'image'.
    return {
      imageSource: typeof image === 'object' ? image?.path : undefined,
      accessibilityLabel: `${name} image`.trim(),
    };
  }
  if (kind === 'user') {
    const { username = '' } = entity;
    return { imageSource: findUserAvatar(entity), accessibilityLabel: `@${username} profile image` };
  }
  return { imageSource: DEFAULT_AVATARS.noIdentity, accessibilityLabel: 'avatar image' };
}
