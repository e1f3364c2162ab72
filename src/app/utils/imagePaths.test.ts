/*
 * Picture addresses are rewritten in two ways, depending on their prefix: one service takes a list
 * of parameters before the path, the other a width in place of "/public". The tests compare the
 * resulting texts, and the last one fetches the pictures to see that the width takes effect.
 */
import { startSandbox } from '@test/startSandbox';

import { settings } from '@/platform/settings';
import { getOptimizedImagePath, getResolutionFromImageSize, optimisedPath } from './imagePaths';

const uploaded = `${settings.imageCdnPrefix}v1/bowl/tofu.svg`;
const delivered = `${settings.imageDeliveryPrefix}bowl/tofu/public`;
const ofUpload = (parameters: string) => `${settings.imageCdnPrefix}${parameters}/v1/bowl/tofu.svg`;

// The next offered width is taken, so 500 becomes 720. Beyond the largest, or for 0, it is 1080.
test.each([
  [120, 120],
  [500, 720],
  [1081, 1080],
  [0, 1080],
])('for a width of %d pixels, a picture is requested %d pixels wide', (width, resolution) => {
  expect(getOptimizedImagePath(uploaded, width)).toBe(ofUpload(`f_webp,q_auto,w_${resolution}`));
  expect(getOptimizedImagePath(delivered, width)).toBe(delivered.replace('/public', `/w=${resolution}`));
});

test('the address of a picture gets the other parameters, but no empty ones', () => {
  const path = (platform: string, otherModifiers?: string) =>
    getOptimizedImagePath(uploaded, 240, { platform, otherModifiers });
  expect(path('ios')).toBe(ofUpload('f_webp,q_auto,w_240'));
  expect(path('web', 'c_fill')).toBe(ofUpload('f_webp,q_auto,w_240,f_auto,c_fill'));
  // On iOS there is no format parameter, and the gap is filtered out so that no stray comma
  // remains.
  expect(optimisedPath(uploaded, { platform: 'ios' })).toBe(ofUpload('q_auto'));
  expect(optimisedPath(uploaded, { platform: 'android', otherModifiers: 'c_fill' })).toBe(
    ofUpload('f_webp,q_auto,c_fill'),
  );
});

test('pictures from elsewhere keep their address', () => {
  // This address contains "/public" too, but without the delivery prefix it must not be changed.
  const elsewhere = 'https://shop.com/a/public/b.png';
  expect(getOptimizedImagePath(elsewhere, 240)).toBe(elsewhere);
  expect(optimisedPath(elsewhere)).toBe(elsewhere);
  expect([getOptimizedImagePath(undefined), optimisedPath('')]).toEqual(['', '']);
  expect(['xs', 'xl', 'huge'].map(getResolutionFromImageSize)).toEqual([120, 1080, 720]);
});

test('both image services deliver the width asked for', async () => {
  startSandbox();
  // 200 is not an offered width, so each picture should arrive 240 wide.
  for (const address of [uploaded, delivered, settings.placeholderImageUrl]) {
    const picture = await fetch(getOptimizedImagePath(address, 200));
    expect(await picture.text()).toMatch(/^<svg[^>]* width="240"/);
  }
});
