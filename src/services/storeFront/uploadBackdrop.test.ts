/*
 * Takes a store's backdrop through a successful upload, two failed ones and one that a log-out
 * interrupts, all against the sandbox server. The steps share one Redux store and build on each
 * other: the path from the first upload is what the later ones must leave in place, and the error
 * is reset between them.
 */
import { waitFor } from '@testing-library/react-native';

import { issueToken } from '@sandbox/frame/tokens';
import { startSandbox } from '@test/startSandbox';

import { setDefaultAuthorization } from '@/api/http';
import { endSession } from '@/api/session/session';
import { writeFile } from '@/platform/files.web';
import { makeStore } from '@/state/store';
import { setBackdropErrorToInitialState, setBackdropImage } from '@/state/storeFrontForm/storeFrontFormSlice';

import { uploadBackdrop } from './uploadBackdrop';

test('a store’s backdrop changes once the new one is uploaded, and stays when the upload fails', async () => {
  const server = startSandbox();
  const { _id } = server.world.people.named('robin');
  setDefaultAuthorization(issueToken(server.world, { iss: 'api', sub: _id }, 3600));
  const { dispatch, getState } = makeStore();
  const backdrop = () => getState().storeFrontForm.backdrop;
  const media = { tempID: 111111, path: 'file:///library/kitchen', type: 'image/jpeg' };
  writeFile(media.path, new Blob(['kitchen'], { type: media.type }));

  dispatch(setBackdropImage('stored'));
  const upload = dispatch(uploadBackdrop(media));
  expect(backdrop()).toEqual({ path: 'stored', isUploading: true, error: false });
  await upload;
  expect(backdrop()).toEqual({ path: expect.stringContaining('/public'), isUploading: false, error: false });

  const { path } = backdrop();
  // This answer has status 200 but no address with `/public` in it, so the upload must still count
  // as failed.
  const nothingPublic = { result: { variants: ['https://a.test/small', 'https://a.test/big'] } };
  for (const answer of [{ status: 500 }, { status: 200, body: nothingPublic }]) {
    server.refuse({ path: '/upload-image', ...answer, times: 1 });
    await dispatch(uploadBackdrop(media));
    expect(backdrop()).toEqual({ path, isUploading: false, error: true });
    dispatch(setBackdropErrorToInitialState());
    expect(backdrop().error).toBe(false);
  }

  server.beSlow(200);
  // With the list emptied, an earlier `/upload-image` cannot satisfy the wait below. The session
  // ends while the answer is still pending, and that must not show as an error.
  server.requests.length = 0;
  const lastUpload = dispatch(uploadBackdrop(media));
  await waitFor(() => expect(server.requests.at(-1)?.path).toContain('/upload-image'));
  endSession();
  dispatch({ type: 'LOG_OUT' });
  await lastUpload;
  expect(backdrop()).toEqual({ path, isUploading: false, error: false });
});
