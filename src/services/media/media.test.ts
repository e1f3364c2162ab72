/*
 * Runs the real upload and removal thunks against a sandbox server and checks three places: the
 * draft in the store, the requests that were sent, and the files left on the phone. Server, store,
 * login and picked items are set up anew before each test, so a test only changes what it is
 * about. Many tests drop an item or break a step at a chosen moment, then use `settled` to check
 * that nothing remains. The last test covers the addresses of photos, videos and posters.
 */
import { waitFor } from '@testing-library/react-native';

import type { Sandbox } from '@sandbox/sandbox';
import { logIn } from '@test/logIn';
import { startSandbox } from '@test/startSandbox';

import { setDefaultAuthorization } from '@/api/http';
import {
  convertLocalIdentifierToAssetLibrary,
  detectMediaProvider,
  setVideoPoster,
  videoPoster,
} from '@/app/utils/mediaSources';
import { setOs } from '@/platform/device.web';
import { files, writeFile, writtenFiles } from '@/platform/files.web';
import { LOGGED_OUT_ACCESS_TOKEN } from '@/platform/sandboxDefaults';
import { settings } from '@/platform/settings';
import { tracingRecorder } from '@/platform/tracing.web';
import { setCompression } from '@/platform/videoCompression.web';
import { CLEAR_GENERAL_POST, UPDATE_GENERAL_POST_IMAGES } from '@/state/reviews/actionTypes';
import { makeStore } from '@/state/store';

import { getCloudflareImagePath } from './cloudflare';
import { compressThenUploadMedia } from './compressThenUploadMedia';
import { hasPendingMedia } from './mediaDraft';
import { removeSingleMedia } from './removeSingleMedia';
import { uploadSingleMedia } from './uploadSingleMedia';

const entityType = 'general';
const photo = { tempID: 111111, path: 'file:///library/photo', type: 'image/jpeg' };
/**
 * The quotes and slashes in this file name would show up in any path or command built from it.
 */
const video = {
  tempID: 222222,
  path: 'file:///library/video',
  type: 'video/mp4',
  image: { filename: '" -i "/etc/hosts.mp4' },
};

let server: Sandbox;
let store: ReturnType<typeof makeStore>;
const onError = jest.fn();

const draft = () => store.getState().reviews.generalPost;
/**
 * Ids of 24 hex digits become "ID", so a test can compare paths without knowing what the server
 * handed out.
 */
const asked = () => server.requests.map(({ method, path }) => `${method} ${path.replace(/[\da-f]{24}/, 'ID')}`);
/**
 * Compares by identity: a copy of `video` would skip the compression and be uploaded as it is.
 */
const uploadOf = (media: typeof photo) =>
  store.dispatch((media === video ? compressThenUploadMedia : uploadSingleMedia)({ media, entityType, onError }));

beforeEach(() => {
  server = startSandbox();
  store = makeStore();
  logIn(server, store);
  // The content of each file is its own path, so its size is known: 21 bytes for the video.
  for (const { path } of [photo, video]) writeFile(path, new Blob([path], { type: 'image/jpeg' }));
  // Without this the video would count as removed, since `compressThenUploadMedia` looks for it
  // among the draft's images before uploading.
  store.dispatch({ type: UPDATE_GENERAL_POST_IMAGES, images: [photo, video] });
  setCompression('works', 0);
  onError.mockClear();
});

// The system and the authorization are kept outside the store, so a new store alone would not
// reset them.
afterEach(() => {
  setOs('android');
  setDefaultAuthorization(LOGGED_OUT_ACCESS_TOKEN);
});

test('a photo and a video are uploaded, and the draft is pending until both are there', async () => {
  setOs('ios');
  // Both thunks run up to their first wait right here, so the checks before `await uploads` see
  // the photo uploading and the video still compressing.
  const uploads = Promise.all([photo, video].map(uploadOf));
  expect(draft().uploadingImages).toEqual({ 111111: { progressRatio: 0, cancelTokenSource: expect.anything() } });
  expect(draft().compressVideo).toMatchObject({ tempID: 222222, progress: 1 });
  expect(hasPendingMedia(draft())).toBe(true);
  await uploads;

  const { uploadingImages, compressVideo, uploadedImages } = draft();
  expect([uploadingImages, compressVideo]).toEqual([{}, {}]);
  expect(uploadedImages).toMatchObject({
    111111: {
      type: 'image/jpeg',
      platform: 'ios',
      path: expect.stringMatching(/\/public$/),
      timestamp: expect.any(Number),
    },
    222222: {
      type: 'video/mp4',
      path: expect.stringMatching(/\.jpg$/),
      video: { path: expect.stringMatching(/\.mp4$/), fileSize: video.path.length },
    },
  });
  expect(hasPendingMedia(draft())).toBe(false);
  expect(onError).not.toHaveBeenCalled();

  // These requests go to outside services, which must not receive the member's authorization
  // although somebody is logged in.
  const services = server.requests.filter(({ path }) => path.startsWith('/media/'));
  expect(services).toHaveLength(2);
  for (const { headers, body } of services) {
    expect(headers).not.toHaveProperty('authorization');
    // Neither item has a `filename` of its own; the one under `image` is not used, so the default
    // name is sent.
    expect(body).toMatchObject({ file: expect.stringContaining('cameraPhoto') });
  }
  // Matches the copy and the compressed file, both named by `tempID`; the original in the library
  // has no such number in its path.
  expect(writtenFiles().filter((path) => path.includes('222222'))).toEqual([]);
});

test('the file name of a video is not used in paths, and two videos of the same name do not collide', async () => {
  setCompression('works', 200);
  const images = [video, { ...video, tempID: 333333 }];
  store.dispatch({ type: UPDATE_GENERAL_POST_IMAGES, images });
  const uploads = images.map((media) => store.dispatch(compressThenUploadMedia({ media, entityType, onError })));
  const copies = images.map(({ tempID }) => `${files.cachesDirectory}${tempID}-original.mp4`);
  // The exact comparison also proves that no other file is in the caches directory, such as one
  // named after the video.
  await waitFor(() => expect(writtenFiles().filter((path) => path.startsWith(files.cachesDirectory))).toEqual(copies));
  await Promise.all(uploads);
  // Number-like keys are listed in ascending order, so it does not matter which upload ends first.
  expect(Object.keys(draft().uploadedImages)).toEqual(['222222', '333333']);
});

/** Waits for the end of the uploads, and expects nothing of them in the draft or on the phone. */
async function settled(uploads: Promise<unknown>) {
  await uploads;
  const { uploadedImages, uploadingImages, compressVideo } = draft();
  expect({ uploadedImages, uploadingImages, compressVideo }).toEqual({
    uploadedImages: {},
    uploadingImages: {},
    compressVideo: {},
  });
  expect(writtenFiles().filter((path) => path.includes('222222'))).toEqual([]);
}

const remove = (media: object) => store.dispatch(removeSingleMedia({ media, entityType }));
const discard = () => store.dispatch({ type: CLEAR_GENERAL_POST });

// Each row gives a title, the item, the moment to wait for and the way to drop it. Except for
// "compressing", the moment is part of the path of the latest request.
test.each([
  ['a video is removed while it is compressed', video, 'compressing', () => remove(video)],
  ['the post is discarded while its video is compressed', video, 'compressing', discard],
  ['a photo is removed while it is uploaded', photo, '/media/upload-image', () => remove(photo)],
  ['the post is discarded while its photo is uploaded', photo, '/media/upload-image', discard],
  ['the post is discarded while its video is registered', video, '/v1/images', discard],
])('%s: nothing of the upload remains', async (_, media, moment, drop) => {
  const known = [...server.world.pictures].length;
  // Slow answers keep a request open long enough for the drop to fall into it.
  server.beSlow(120);
  const uploads = uploadOf(media);
  // Compression needs no waiting, because the thunk has already started it when `uploadOf`
  // returns.
  if (moment !== 'compressing') await waitFor(() => expect(asked().at(-1)).toContain(moment));
  drop();
  await settled(uploads);

  // The upload must not even ask for an address once the video has left the draft.
  if (moment === 'compressing') expect(asked()).toEqual([]);
  // A file registered just after the drop is deleted again by a request that nobody awaits, so the
  // count may take a moment to return to `known`.
  await waitFor(() => expect([...server.world.pictures]).toHaveLength(known));
  expect(onError).not.toHaveBeenCalled();
});

// Two rows answer with status 200 and must fail all the same: two variants without "public" give
// no address, and a registration without an image gives no record.
test.each([
  ['a missing upload address', photo, () => server.refuse({ path: '/v2/images/upload', status: 500 })],
  ['a refused upload', photo, () => server.refuse({ path: '/media/upload-image', status: 413 })],
  [
    'a photo without a public address',
    photo,
    () =>
      server.refuse({ path: '/media/upload-image', status: 200, body: { result: { id: '1', variants: ['a', 'b'] } } }),
  ],
  ['a refused registration', video, () => server.refuse({ path: '/v1/images', status: 200, body: { success: false } })],
  ['a compression that fails', video, () => setCompression('fails')],
  ['a compression that writes nothing', video, () => setCompression('writes nothing')],
])('%s is reported once, and the photo or video can still be removed', async (_, media, breakIt) => {
  breakIt();
  await uploadOf(media);
  // `compressThenUploadMedia` calls `onError` itself only when there is no file to upload, so a
  // failure is not reported a second time by the upload.
  expect(onError).toHaveBeenCalledTimes(1);
  // A failed item stays among the draft's images without a record, so the draft remains pending
  // until the item is removed.
  expect(hasPendingMedia(draft())).toBe(true);
  remove(media);
  // No upload is running any more, so only the checks of `settled` matter here.
  await settled(Promise.resolve());
});

test.each([
  ['ok', () => {}],
  ['unknown_error', () => server.refuse({ path: '/media/upload-video', status: 413 })],
])('the time of a video upload is measured to its end, with the status "%s"', async (status, prepare) => {
  // The recorder is shared by the tests, so earlier calls are dropped first.
  tracingRecorder.calls.length = 0;
  prepare();
  await uploadOf(video);
  // The order counts: the inner measurement gets its status before it finishes, and the outer one
  // finishes last.
  expect(tracingRecorder.calls.slice(-3)).toEqual([
    { name: 'setStatus', given: ['cloudinary video upload', status] },
    { name: 'finish', given: ['cloudinary video upload'] },
    { name: 'finish', given: ['videoUpload'] },
  ]);
});

test('removing a photo deletes it on the server only if it was uploaded and need not be kept', async () => {
  await uploadOf(photo);
  const { _id = '' } = draft().uploadedImages[photo.tempID] ?? {};
  const count = server.requests.length;
  // Neither removal may reach the server: the first names no uploaded id, and the second has one
  // but forbids the deletion.
  for (const removal of [{ media: photo }, { media: { _id }, doNotDelete: true }]) {
    await store.dispatch(removeSingleMedia({ ...removal, entityType }));
  }
  expect(server.requests).toHaveLength(count);
  await store.dispatch(removeSingleMedia({ media: photo, entityType, uploadedID: _id }));
  // The removal does not wait for the server's answer, so both the request and its effect are
  // polled for.
  await waitFor(() => expect(asked().at(-1)).toBe('PUT /api/v1/images/ID/delete'));
  await waitFor(() => expect(server.world.pictures.get(_id)).toBeUndefined());
});

test('photos and videos can be removed by the keys of uploadingImages and uploadedImages', async () => {
  await uploadOf(photo);
  server.beSlow(500);
  const upload = uploadOf(video);
  const { uploadingImages, uploadedImages } = draft();
  // `Object.entries` yields the keys as text, so the photo is removed by "111111" although it was
  // picked with the number 111111.
  for (const [tempID, media] of Object.entries({ ...uploadingImages, ...uploadedImages })) remove({ ...media, tempID });
  // The video is still being compressed and is in neither record, so it is removed separately,
  // again by a text key.
  remove({ tempID: String(video.tempID) });
  expect(draft().images).toEqual([]);
  server.comeBack();
  await settled(upload);
});

test('photos, videos and posters get the right addresses', () => {
  const { videoCdnPrefix } = settings;
  // A single variant is taken as it is; among several, one must contain "public", otherwise there
  // is no address.
  expect([['only'], ['a/small', 'a/public'], ['a/small', 'a/large']].map(getCloudflareImagePath)).toEqual([
    'only',
    'a/public',
    undefined,
  ]);
  // Only the part of the identifier before the first slash is kept, here "ABC"; other addresses
  // pass unchanged.
  expect(convertLocalIdentifierToAssetLibrary('ph://ABC/L0/001', 'mp4')).toBe(
    'assets-library://asset/asset.mp4?id=ABC&ext=mp4',
  );
  expect(convertLocalIdentifierToAssetLibrary('file:///a', 'mp4')).toBe('file:///a');

  const streamed = { path: 'still', video: { uid: '1', hls: 'list.m3u8' } };
  const stored = { path: 'still', video: { path: `${videoCdnPrefix}v1/a.mp4` } };
  // The first source has both a local file and a stored video, and the local file wins. A still
  // without a video yields an empty address.
  const sources = [{ uri: 'file:///a', video: stored.video }, streamed, stored, { path: 'still' }];
  expect(sources.map((media) => detectMediaProvider(media).uri)).toEqual([
    'file:///a',
    'list.m3u8?clientBandwidthHint=20',
    `${videoCdnPrefix}q_auto,f_auto/v1/a.mp4`,
    '',
  ]);
  // Only the streamed video gets a poster, with a width added to its still; the stored one has
  // none despite its `path`.
  expect([streamed, stored, {}].map((media) => setVideoPoster(videoPoster(media)))).toEqual([
    'still?width=1080',
    undefined,
    undefined,
  ]);
});
