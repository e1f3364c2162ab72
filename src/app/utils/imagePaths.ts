import { settings } from '@/platform/settings';

const widths = [120, 240, 480, 720, 1080];
const largestWidth = 1080;

const widthsBySize: Readonly<Record<string, number>> = { xs: 120, sm: 240, md: 480, lg: 720, xl: 1080 };

interface Modifiers {
  platform?: string;
  /** More parameters of the image service, joined by ",". */
  otherModifiers?: string;
}

export const getResolutionFromImageSize = (size: string): number => widthsBySize[size] ?? 720;

const getOptimizedImageResolution = (width?: number | null): number =>
  (width && widths.find((offered) => offered >= width)) || largestWidth;

function getFormatModifier(platform: string | undefined): string | undefined {
  if (platform === 'ios') return undefined;
  return platform === 'android' ? 'f_webp' : 'f_auto';
}

/** Puts parameters into an address of the image CDN; other addresses stay as they are. */
function transformed(address: string, parameters: (string | undefined)[]): string {
  const { imageCdnPrefix } = settings;
  const start = address.indexOf(imageCdnPrefix);
  if (start < 0) return address;
  const path = address.slice(start + imageCdnPrefix.length);
  return `${imageCdnPrefix}${parameters.filter(Boolean).join(',')}/${path}`;
}

/** The address of a picture that is at least `width` pixels wide, or else as wide as possible. */
export function getOptimizedImagePath(
  address: string | null | undefined,
  width?: number | null,
  modifiers?: Modifiers,
): string {
  if (!address) return '';
  const resolution = getOptimizedImageResolution(width);
  if (address.includes(settings.imageDeliveryPrefix)) return address.replace('/public', `/w=${resolution}`);
  const more = modifiers ? [getFormatModifier(modifiers.platform), modifiers.otherModifiers] : [];
  return transformed(address, ['f_webp', 'q_auto', `w_${resolution}`, ...more]);
}

/** The address of a picture in its own size, in the best format for the platform. */
export function optimisedPath(
  address: string | null | undefined,
  { platform, otherModifiers }: Modifiers = {},
): string {
  return address ? transformed(address, [getFormatModifier(platform), 'q_auto', otherModifiers]) : '';
}
