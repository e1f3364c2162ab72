/*
 * Checks the phone version of `crop` against a photo library, an image converter and a cropper
 * that are all simulated. `mockPicture.content` ties them together: reading takes its first bytes,
 * and a conversion overwrites it with the name of the format. After each crop, the path given to
 * the cropper and the files left in the store show whether a conversion ran and was tidied up.
 */
import { phone } from '@test/phone';

import { crop } from './crop.ts';
import { setOs } from './device.web';
import { writeFile, writtenFiles } from './files.web';

/** The content of the chosen picture, and where its JPEG version is written. */
const mockPicture = { content: '', asJpeg: 'file:///caches/converted.jpg' };

jest.mock('expo-file-system/legacy', () => ({
  // The real one can copy items of Android's photo library, too, but not read them.
  readAsStringAsync: async (path: string, { position, length }: { position: number; length: number }) => {
    if (!path.startsWith('file://')) throw new Error(`Unsupported scheme for location '${path}'.`);
    // Latin-1 turns each character into one byte, so '\xff\xd8\xff' comes out as "/9j/" in Base64.
    return Buffer.from(mockPicture.content, 'latin1')
      .subarray(position, position + length)
      .toString('base64');
  },
}));
// Only the native part is replaced; the library's own `manipulateAsync` runs on top of it and
// passes the format.
jest.mock('expo-image-manipulator/src/NativeImageManipulatorModule', () => {
  const saveAsync = async ({ format }: { format: string }) => {
    mockPicture.content = format;
    return { uri: mockPicture.asJpeg };
  };
  const release = () => {};
  return { manipulate: () => ({ renderAsync: async () => ({ saveAsync, release }), release }) };
});

const request = { path: 'content://photo', width: 1200, height: 1200, texts: { title: '', cancel: '', done: '' } };
const cropped = { path: 'file:///cropped.jpg' };

afterEach(() => setOs('android'));

test.each([
  ['a JPEG', 'android', '\xff\xd8\xff\xe0', request.path],
  ['any other picture', 'android', 'RIFF', mockPicture.asJpeg],
  // On iOS the system has already decoded the picture when the cropper gets it.
  ['any picture', 'ios', 'RIFF', request.path],
] as const)('%s on %s can be cropped, and no temporary file is left behind', async (_, os, content, given) => {
  setOs(os);
  for (const answer of [cropped, null]) {
    mockPicture.content = content;
    // Both files are written anew in each round, because a conversion in the round before ends
    // with its result being removed.
    for (const path of [request.path, mockPicture.asJpeg]) writeFile(path, new Blob());
    // The null round rejects as a cancelled cropper does, and `crop` has to turn that into null.
    const openCropper = jest.fn(async () => answer ?? Promise.reject({ code: 'E_PICKER_CANCELLED' }));
    phone.answers = { openCropper };
    expect(await crop(request)).toBe(answer);
    expect(openCropper).toHaveBeenCalledWith(expect.objectContaining({ path: given }));
    expect(mockPicture.content).toBe(given === request.path ? content : 'jpeg');
    expect(writtenFiles()).toEqual(given === request.path ? [request.path, mockPicture.asJpeg] : [request.path]);
  }
});
