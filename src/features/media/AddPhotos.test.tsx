/*
 * Tests the photo picker and the camera in a small navigator, with simulated versions of the
 * server, photo library, camera, cropping and dialogs. `openPicker` renders the screens, logs in
 * and enters the picker through the permission handler. Tests then press tiles or the shutter and
 * follow the draft in the Redux state: chosen images, running uploads and finished uploads. Most
 * of the cases concern what remains in the draft after a removal, a failure, a retry or going
 * back. Since uploads run in the background, the tests wait for conditions and not for single
 * steps.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { View } from 'react-native';
import Svg from 'react-native-svg';

import type { Sandbox } from '@sandbox/sandbox';
import { logIn } from '@test/logIn';
import { renderWithStore } from '@test/renderApp';
import { startSandbox } from '@test/startSandbox';

import { delay } from '@/app/utils/delay';
import { flashStore } from '@/components/flash/showFlashMessage';
import { i18n } from '@/i18n/i18n';
import { type Container, NavigationService } from '@/navigation/NavigationService';
import type { RouteParams } from '@/navigation/routes';
import { pressBack } from '@/platform/backButton.web';
import { setCameraBroken } from '@/platform/camera.web';
import { setCropCancelled } from '@/platform/crop.web';
import { shownDialogs } from '@/platform/dialogs.web';
import { photoLibrary, setLibrary } from '@/platform/photoLibrary.web';
import { hasPendingMedia } from '@/services/media/mediaDraft';
import { handleGalleryPermissions, type GalleryRequest } from '@/services/permissions/handleGalleryPermissions';
import { services } from '@/services/services';
import { COMPRESSING_VIDEO, UPDATE_GENERAL_POST_IMAGES, UPDATE_POST_IMAGES } from '@/state/reviews/actionTypes';
import { makeStore } from '@/state/store';

import { AddPhotos } from './AddPhotos';
import { Camera } from './Camera';
import { findVideoFault } from './videoLimits';

const Stack = createStackNavigator<RouteParams>();

let server: Sandbox;
let store: ReturnType<typeof makeStore>;

/**
 * Opens the picker on top of "Feed", so that there is a screen to go back to. The login and the
 * request have to follow the rendering, which creates the store and registers the navigator. A
 * test in which the library fails must await another element, because no tile appears then.
 */
async function openPicker(request: GalleryRequest, awaitedTestId = 'add-photo-gallery-img-1') {
  ({ store } = renderWithStore(
    <NavigationContainer ref={(container) => NavigationService.setTopLevelNavigator(container as Container | null)}>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        <Stack.Screen component={View} name="Feed" />
        <Stack.Screen component={AddPhotos} name="AddPhotos" />
        <Stack.Screen component={Camera} name="CameraImages" />
        <Stack.Screen component={View} name="PostStack" />
      </Stack.Navigator>
    </NavigationContainer>,
  ));
  logIn(server, store);
  act(() => handleGalleryPermissions(request));
  await screen.findByTestId(awaitedTestId);
}

beforeEach(() => {
  server = startSandbox();
});

// These settings and the dialogs live in modules that the tests share. Without a reset, a broken
// camera or an open dialog would affect the next test.
afterEach(() => {
  setLibrary(undefined);
  setCropCancelled(false);
  setCameraBroken(false);
  alerts();
});

const tile = (position: number) => screen.getByTestId(`add-photo-gallery-img-${position}`);
/** Closes the open dialogs with their first button, and returns their titles. */
const alerts = () =>
  [...shownDialogs].map(({ title, buttons, press }) => {
    // Pressing a button takes the dialog out of `shownDialogs`, which is why the loop runs over a
    // copy.
    press(buttons[0]!.text);
    return title;
  });
/**
 * Counts the pictures registered on the server, which shows whether a removed photo still got that
 * far.
 */
const registrations = () =>
  server.requests.filter(({ method, path }) => method === 'POST' && path === '/api/v1/images');

describe('the picker for a general post', () => {
  const draft = () => store.getState().reviews.generalPost;
  // Waits until the draft has grown by one, so that the next press finds the picker ready and the
  // order of the images is certain.
  const pick = async (position: number) => {
    const { length } = draft().images;
    fireEvent.press(tile(position));
    await waitFor(() => expect(draft().images).toHaveLength(length + 1));
  };

  beforeEach(() => openPicker({ type: 'general', screen: 'create_post', nextScreen: 'GeneralPost' }));

  test('the draft has exactly the photos in the strip, without removed ones', async () => {
    // Slow answers keep the uploads running long enough to remove a photo in the middle of one.
    server.beSlow(100);
    for (const position of [1, 2]) await pick(position);
    // This tile is a video. It opens a preview first and joins the draft only after "Done".
    fireEvent.press(tile(6));
    fireEvent.press(await screen.findByLabelText('Done'));
    expect(await screen.findByLabelText('processing-progress')).toBeOnTheScreen();

    await pick(3);
    const removed = String(draft().images[3]?.tempID);
    // Makes sure that the upload is still running, or the test would not cover a removal during an
    // upload.
    expect(draft().uploadingImages).toHaveProperty(removed);
    fireEvent.press(screen.getByLabelText('Delete 4'));
    expect(tile(3)).toBeEnabled();
    await pick(3);

    await waitFor(() => expect(hasPendingMedia(draft())).toBe(false), { timeout: 3000 });
    const chosen = draft().images.map(({ tempID }) => String(tempID));
    // Uploads may finish in a different order than the photos were chosen, so both lists are
    // sorted before they are compared.
    expect(Object.keys(draft().uploadedImages).sort()).toEqual([...chosen].sort());
    expect(chosen).not.toContain(removed);
    expect(draft().images.map(({ type }) => type)).toEqual(['image/jpeg', 'image/jpeg', 'video/mp4', 'image/jpeg']);
    expect(screen.getAllByTestId('remove-photo')).toHaveLength(4);
    // Five items were picked in total: tiles 1 and 2, the video, and tile 3 twice. The one removed
    // during its upload must not be registered, which leaves four.
    expect(registrations()).toHaveLength(4);
  });

  test('a photo or video that cannot be added shows the reason, and the grid stays usable', async () => {
    // Tile 12 is a video that is too long, and tile 18 one that is too large. `alerts` also closes
    // the dialog, so each check sees just its own message.
    fireEvent.press(tile(12));
    await waitFor(() => expect(alerts()).toEqual([expect.stringContaining('Maximum video length')]));
    fireEvent.press(tile(18));
    await waitFor(() => expect(alerts()).toEqual([expect.stringContaining('less than 100MB')]));

    setCropCancelled(true);
    fireEvent.press(tile(1));
    // A cancelled crop shows no dialog. That the other tile is enabled again is the sign that the
    // picker has finished with it.
    await waitFor(() => expect(tile(2)).toBeEnabled());
    expect(draft().images).toEqual([]);

    setCropCancelled(false);
    server.refuse({ path: '/v2/images/upload', status: 500 });
    fireEvent.press(tile(1));
    await waitFor(() => expect(alerts()).toEqual(['An error occurred, please try again']));
    // The photo has to leave the list of images as well as that of running uploads, or the draft
    // would stay pending.
    expect(draft().images).toEqual([]);
    expect(draft().uploadingImages).toEqual({});

    // Fills the draft up to the limit without uploading. The camera and a tile are then both
    // refused, hence two equal messages.
    const images = Array.from({ length: 10 }, (_, index) => ({ _id: String(index), path: '' }));
    act(() => void store.dispatch({ type: UPDATE_GENERAL_POST_IMAGES, images }));
    fireEvent.press(screen.getByTestId('gallery-camera'));
    fireEvent.press(tile(1));
    await waitFor(() => expect(alerts()).toEqual(Array(2).fill('You can select up to 10 photos')));
  });

  test('photos stay when the connection is cut, and one retry uploads all of them', async () => {
    server.beSlow(300);
    for (const position of [1, 2]) await pick(position);
    server.goOffline();
    // The first round retries while the connection is still cut, so the dialog must come back. The
    // second retries after the server has returned. In both rounds there must be exactly one
    // dialog, although two uploads have failed.
    for (let time = 1; time <= 2; time += 1) {
      // The dialog says which post it is about, since another page may be open by then.
      await waitFor(() => expect(shownDialogs).toMatchObject([{ message: expect.stringContaining('your post') }]));
      await delay(10);
      if (time === 2) server.comeBack();
      act(() => shownDialogs[0]!.press('Retry'));
    }
    await waitFor(() => expect(hasPendingMedia(draft())).toBe(false));
    expect(draft().images).toHaveLength(2);
    expect(shownDialogs).toEqual([]);
  });

  test('every video that is being compressed shows its progress', () => {
    // Sets the state directly, because two compressions at the same time are hard to time through
    // the interface.
    const images = [1, 2].map((tempID) => ({ tempID, type: 'video/mp4', path: '' }));
    act(() => {
      store.dispatch({ type: UPDATE_GENERAL_POST_IMAGES, images });
      for (const { tempID } of images) store.dispatch({ type: COMPRESSING_VIDEO, tempID, progress: 1 });
    });
    expect(screen.getAllByLabelText('processing-progress')).toHaveLength(2);
  });

  test('a video of a published post plays from the server, and removing it from the draft changes nothing there', async () => {
    const video = { _id: 'v', type: 'video/mp4', path: 'still.jpg', video: { path: 'https://videos.test/soup.mp4' } };
    act(() => void store.dispatch({ type: UPDATE_GENERAL_POST_IMAGES, images: [video] }));
    fireEvent.press(screen.getByTestId('image-overlay'));
    await screen.findByLabelText('close');
    // The player must use the path of the video itself, not that of its still picture.
    expect(screen.UNSAFE_getByType('video' as never).props).toHaveProperty('src', video.video.path);

    fireEvent.press(screen.getByLabelText('close'));
    fireEvent.press(screen.getByTestId('remove-photo'));
    expect(draft().images).toEqual([]);
    // Leaves time for a request that should not happen. Without this pause, the check below could
    // pass too early.
    await act(() => delay(20));
    expect(server.requests.filter(({ method }) => method === 'PUT')).toEqual([]);
  });

  test('the album of all photos stays open when the language changes', async () => {
    // The name of this album is translated, so the open album must not be identified by its title.
    await act(() => i18n.changeLanguage('fr'));
    expect(screen.getByText('Toutes les photos')).toBeOnTheScreen();
    await act(() => delay(20));
    expect(tile(1)).toBeOnTheScreen();
    // The language is shared with the following tests, which look for English texts.
    await act(() => i18n.changeLanguage('en'));
  });

  test('going back from a video leads to the grid first', async () => {
    fireEvent.press(tile(6));
    await screen.findByLabelText('play video');
    // The first step back closes only the preview and adds nothing to the draft. The second one
    // leaves the picker.
    act(() => void pressBack());
    expect(screen.queryByLabelText('play video')).toBeNull();
    expect(draft().images).toEqual([]);
    act(() => void pressBack());
    expect(screen.queryByTestId('gallery-camera')).toBeNull();
  });

  test('a camera photo is added to the draft and comes first in the library, also after a failed try', async () => {
    fireEvent.press(screen.getByTestId('gallery-camera'));
    const shutter = await screen.findByLabelText('take photo');
    // Returns the rendered instance of the icon. Comparing two results with `===` shows whether
    // React kept it or mounted a new one.
    const bolt = () => within(screen.getByRole('switch', { name: 'flash' })).UNSAFE_getByType(Svg);
    const pressed = bolt();
    fireEvent.press(screen.getByRole('switch', { name: 'flash' }));
    // The icon must stay the same component, or the press guard ignores the next quick press.
    expect(bolt() === pressed).toBe(true);
    // The first try fails and shows a dialog. The camera has to stay open, since the shutter is
    // pressed again below.
    setCameraBroken(true);
    fireEvent.press(shutter);
    await waitFor(() => expect(alerts()).toHaveLength(1));
    setCameraBroken(false);
    fireEvent.press(screen.getByLabelText('take photo'));
    await waitFor(() => expect(tile(1)).toBeSelected());
    // The draft holds this one photo, so the failed try has left nothing behind. The strip must
    // show the same file.
    expect(draft().images).toEqual([draft().cameraPhoto]);
    expect(draft().imagesNodes[0]?.image.uri).toBe(draft().cameraPhoto?.imageFileUri);

    await waitFor(() => expect(hasPendingMedia(draft())).toBe(false));
    // Now the photo is taken, but its upload fails. Only the second photo may disappear from the
    // draft, while the first, already uploaded, stays.
    server.refuse({ path: '/media/upload-image', status: 500 });
    fireEvent.press(screen.getByTestId('gallery-camera'));
    fireEvent.press(await screen.findByLabelText('take photo'));
    await waitFor(() => expect(alerts()).toEqual(['An error occurred, please try again']));
    expect(draft().images).toHaveLength(1);
    expect(draft().uploadingImages).toEqual({});
  });

  test('nobody can take a photo before the camera has started', async () => {
    // A broken camera reports a failed try in a dialog, as in the test above. No dialog therefore
    // means that the early press was ignored.
    setCameraBroken(true);
    fireEvent.press(screen.getByTestId('gallery-camera'));
    fireEvent.press(await screen.findByLabelText('take photo'));
    await act(() => delay(20));
    expect(alerts()).toEqual([]);
  });

  test('a photo taken right before leaving the camera is stored in the library, but not added to the post', async () => {
    fireEvent.press(screen.getByTestId('gallery-camera'));
    fireEvent.press(await screen.findByLabelText('take photo'));
    act(() => void pressBack());
    // Asks the library itself for its newest item, since the camera screen is already closed and
    // the draft must stay empty.
    const newest = async () => (await photoLibrary.getPhotos({ first: 1, assetType: 'All' })).items[0]?.image.uri;
    await waitFor(async () => expect(await newest()).toContain('photo-'));
    // The photo is in the library by now. This pause gives it the chance to reach the draft by
    // mistake.
    await act(() => delay(20));
    expect(draft().images).toEqual([]);
    expect(tile(1)).toBeOnTheScreen();
  });
});

test('the photos of a review survive a restart, and going back removes them, but keeps the text', async () => {
  await openPicker({ type: 'post', screen: 'create_review', nextScreen: 'Step1SelectSource' });
  act(() => store.dispatch(services.post.beginReview('dish')));
  const draft = () => store.getState().reviews.post;
  for (const position of [1, 2]) {
    fireEvent.press(tile(position));
    // Waits for the finished upload and not just for the chosen image, because the count of
    // pictures on the server is taken next.
    await waitFor(() => expect(Object.keys(draft().uploadedImages)).toHaveLength(position));
  }
  const known = [...server.world.pictures].length;

  // If the app ended here, its next start would restore the photos.
  const next = makeStore();
  // A second Redux store logs in to the same server, like an app that was started again. The
  // photos return only when the member presses the offered message.
  logIn(server, next);
  next.dispatch(services.post.offerUnsent());
  act(() => flashStore.get()?.onPress());
  expect(next.getState().reviews.post.images).toHaveLength(2);

  // The member may come back here from the hub, and have written a text there.
  act(() => NavigationService.back());
  // Goes into the first store, whose picker is still on the screen. The text was written after the
  // photos and has to outlast them.
  act(() => store.dispatch({ type: 'UPDATE_POST_FIELD', category: 'text', value: 'Crisp' }));
  fireEvent.press(screen.getByTestId('addphotos-back-btn'));
  expect(screen.queryByTestId('gallery-camera')).toBeNull();
  expect(draft()).toMatchObject({ type: 'dish', text: 'Crisp', images: [], imagesNodes: [] });
  expect(draft().uploadedImages).toEqual({});
  // `known` includes the two uploads, so going back must delete exactly these from the server too.
  await waitFor(() => expect([...server.world.pictures]).toHaveLength(known - 2));
});

test('cropping a photo again replaces the first version', async () => {
  await openPicker({ type: 'sales', screen: 'create_listing', nextScreen: 'Listing' });
  const draft = () => store.getState().reviews.salesPost;
  for (const position of [1, 2]) {
    fireEvent.press(tile(position));
    await waitFor(() => expect(Object.keys(draft().uploadedImages)).toHaveLength(position));
  }
  const [first, second] = draft().images;
  // Pressing a photo in the strip crops it again. The result is a new image with its own `tempID`,
  // in the same position.
  fireEvent.press(screen.getAllByTestId('image-overlay')[0]!);
  await waitFor(() => expect(draft().images[0]?.tempID).not.toBe(first?.tempID));
  // `toBe` demands the same object: the other photo must not be replaced or uploaded again.
  expect(draft().images[1]).toBe(second);
  await waitFor(() => expect(hasPendingMedia(draft())).toBe(false));
  // With the upload of the first version left over there would be three.
  expect(Object.keys(draft().uploadedImages)).toHaveLength(2);
});

test('the picker of a review without photos can be left', async () => {
  await openPicker({ type: 'edit', screen: 'edit_review', nextScreen: 'EditReviewModal' });
  // With no photos to remove, going back must still close the picker.
  fireEvent.press(screen.getByTestId('addphotos-back-btn'));
  expect(screen.queryByTestId('gallery-camera')).toBeNull();
});

test('a profile or store photo is uploaded at once and closes the picker, even if a review has ten photos', async () => {
  await openPicker({ type: 'avatar', screen: 'profile', nextScreen: 'EditProfile' });
  const images = Array.from({ length: 10 }, (_, index) => ({ _id: String(index), path: '' }));
  // Ten photos would block a picker that counts those of the review. An avatar does not belong to
  // that draft, so the limit must not apply.
  act(() => void store.dispatch({ type: UPDATE_POST_IMAGES, images }));
  fireEvent.press(tile(1));
  await waitFor(() => expect(server.world.people.named('robin').avatar).toContain('uploads'));
  expect(screen.queryByTestId('gallery-camera')).toBeNull();

  // Takes the second photo with the camera, so that both ways of choosing are covered. Its path
  // ends up in the form of the store front and not in a draft for posts.
  act(() => handleGalleryPermissions({ type: 'storeFrontBackdrop' }));
  fireEvent.press(await screen.findByTestId('gallery-camera'));
  fireEvent.press(await screen.findByLabelText('take photo'));
  await waitFor(() => expect(store.getState().storeFrontForm.backdrop.path).toContain('uploads'));
  expect(screen.queryByTestId('gallery-camera')).toBeNull();
  // Neither upload may add to or change the photos of the review.
  expect(store.getState().reviews.post.images).toEqual(images);
});

test('a retry is offered when the photo library cannot be read', async () => {
  // Has to come before the picker opens, since the first read of the library must fail.
  setLibrary(undefined, { fails: true });
  await openPicker({ type: 'post', screen: 'create_review', nextScreen: 'ReviewHub' }, 'gallery-camera');
  // Repairs the library before the press, so that the retry can succeed.
  setLibrary(undefined);
  fireEvent.press(screen.getByText('Retry'));
  expect(await screen.findByTestId('add-photo-gallery-img-1')).toBeOnTheScreen();
});

test('the length and size of videos are limited, less strictly for the product’s own account', () => {
  const video = (playableDuration: number, fileSize: number) => ({
    type: 'video/mp4',
    timestamp: 0,
    image: { uri: '', width: 1, height: 1, playableDuration, fileSize },
  });
  const [length, size] = ['media.video.maxDuration', 'media.video.maxDurationAndSize'];
  // Checks both sides of each limit. Exactly 60 seconds and 1e8 bytes are accepted, while one
  // second or one byte more is a fault.
  const faults = (isZorvela: boolean) =>
    [video(60, 1e8), video(61, 1e8), video(1, 1e8 + 1), video(301, 1e8 + 1)].map((item) =>
      findVideoFault(item, isZorvela),
    );
  // The last video is too long and too large, and the message about size wins.
  expect(faults(false)).toEqual([undefined, length, size, size]);
  // For the own account, neither 61 seconds nor the extra byte is a fault. At 301 seconds the
  // video is too long here too, and the message is then the one about length.
  expect(faults(true)).toEqual([undefined, undefined, undefined, length]);
});
