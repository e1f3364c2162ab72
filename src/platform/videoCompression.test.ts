/*
 * Feeds made-up video details to the compression and checks the options that reach the encoder,
 * then the file that is left at the output path.
 */
import { phone } from '@test/phone';

import { files } from './files';
import { writeFile } from './files.web';
import { videoCompression } from './videoCompression.ts';

const MB = 1_000_000;

const film = { width: 3840, height: 2160 };

// The bitrate is 8 * size / duration, with the size capped at 90 MB and the result at 5 Mbit/s.
// The first case would get 12 Mbit/s and is capped; the second gets 8 * 3 MB / 30 = 0.8; the third
// 8 * 90 MB / 300 = 2.4.
test.each([
  ['a minute in high quality', film, 95 * MB, 60, { bitrate: 5 * MB, maxSize: 1920 }],
  ['a video that is small already', film, 3 * MB, 30, { bitrate: 0.8 * MB, maxSize: 1920 }],
  ['a video of five minutes, which must not exceed 100 MB,', film, 400 * MB, 300, { bitrate: 2.4 * MB, maxSize: 1920 }],
  // With 1920 as the longer side it would be 855 wide, and encoders take only even numbers.
  ['the recording of a long screen', { width: 1080, height: 2424 }, 3 * MB, 30, { maxSize: 1918 }],
])(
  '%s is compressed to the size of a screen, with no higher bitrate than it needs',
  async (_, sides, size, duration, made) => {
    writeFile('file:///made.mp4', new Blob(['video']));
    phone.answers = {
      getVideoMetaData: async () => ({ size, duration, ...sides }),
      compress: async () => 'file:///made.mp4',
    };
    await videoCompression.compress({ input: 'file:///film.mp4', output: 'file:///small.mp4' });
    expect(phone.calls.at(-1)?.[3]).toMatchObject({ compressionMethod: 'manual', ...made });
    // The five bytes of "video", so the encoder's result was copied, whatever path it chose.
    expect(await files.size('file:///small.mp4')).toBe(5);
  },
);
