import { settings } from '@/platform/settings';

const avatar = (name: string): string => `${settings.webRootUrl}static/avatars/${name}.png`;

/** The picture of a member without a photo, by diet identity. */
export const DEFAULT_AVATARS = {
  flexitarian: avatar('pea'),
  vegetarian: avatar('radish'),
  omnivore: avatar('cabbage'),
  pescatarian: avatar('turnip'),
  'vegan / plant-based': avatar('avocado'),
  noIdentity: avatar('avocado'),
};
