import { phone } from '@test/phone';

import { files } from './files';
import { writeFile } from './files.web';
import { videoCompression } from './videoCompression.ts';

const MB = 1_000_000;

test.each([
  ['a minute in high quality', 95 * MB, 60, 5 * MB],
  ['what is small already', 3 * MB, 30, 0.8 * MB],
  ['five minutes, which must still be one upload', 400 * MB, 300, 2.4 * MB],
])('%s is not shrunk below a whole screen, and gets no more bits than it needs', async (_, size, duration, bitrate) => {
  writeFile('file:///made.mp4', new Blob(['video']));
  phone.answers = {
    getVideoMetaData: async () => ({ size, duration }),
    compress: async () => 'file:///made.mp4',
  };
  await videoCompression.compress({ input: 'file:///film.mp4', output: 'file:///small.mp4' });
  expect(phone.calls.at(-1)?.[3]).toMatchObject({ compressionMethod: 'manual', maxSize: 1920, bitrate });
  expect(await files.size('file:///small.mp4')).toBe(5);
});
