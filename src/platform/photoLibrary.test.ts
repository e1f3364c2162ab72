/*
 * Tests the native photo library with both of Expo's media APIs mocked. `mockFolders` supplies the
 * albums, while `mockPhone` holds the visible photos and the picker, so that a choice made in the
 * picker changes what the next query returns.
 */
import { writeFile } from './files.web';
import { photoLibrary } from './photoLibrary.ts';

/** Android's albums: every folder with a file in it. The top folder of the storage has no title. */
const mockFolders: Record<string, string | undefined> = { camera: 'Camera', top: undefined, travels: 'Travels' };

/** The photos that the app may see, and the dialog in which the person allows more. */
const mockPhone = { chosen: ['soup'], choose: jest.fn() };

/**
 * The methods return the query itself to allow chaining, and ignore filters, order and limits.
 */
class MockQuery {
  within = () => this;
  orderBy = () => this;
  offset = () => this;
  limit = () => this;
  exeForMetadata = async () => mockPhone.chosen.map((id) => ({ id }));
}

jest.mock('expo-media-library', () => ({
  MediaType: {},
  MediaSubtype: { HIGH_FRAME_RATE: 'slow' },
  AssetField: {},
  // Jest moves the mocks above the imports, so the factory runs before `MockQuery` exists. The
  // getter puts off reading it until a query is made.
  get Query() {
    return MockQuery;
  },
  getPermissionsAsync: async () => ({ accessPrivileges: 'limited' }),
  presentPermissionsPicker: async () => mockPhone.choose(),
  addListener(listener: () => void) {
    // The picker adds a photo only once a listener is registered, and reports the change 10 ms
    // later. Code that opened the picker before listening would get no new photo.
    mockPhone.choose.mockImplementation(() => {
      mockPhone.chosen.push('salad');
      setTimeout(listener, 10);
    });
    return { remove: () => {} };
  },
  Asset: function Asset(id: string) {
    return { getMediaSubtypes: async () => (id === 'ph://slow' ? ['slow'] : []) };
  },
  Album: {
    getAll: async () =>
      Object.entries(mockFolders).map(([id, title]) => ({
        id,
        async getTitle() {
          if (!title) throw new Error(`Album with ID=${id} does not exist`);
          return title;
        },
      })),
  },
}));

jest.mock('expo-media-library/legacy', () => ({
  // The count is the length of the album's id, which gives 6 for `camera` and 7 for `travels`.
  getAssetsAsync: async ({ album }: { album: string }) => ({ totalCount: album.length }),
  // Downloading is the default here, so the video in iCloud lacks a path only if the code
  // explicitly refuses the download.
  getAssetInfoAsync: async (id: string, { shouldDownloadFromNetwork = true }) =>
    id !== 'in iCloud' || shouldDownloadFromNetwork ? { localUri: 'file:///video.mov' } : {},
}));

test('a folder without a name does not hide the other albums', async () => {
  expect(await photoLibrary.getAlbums({ assetType: 'All' })).toEqual([
    { title: 'Camera', count: 6 },
    { title: 'Travels', count: 7 },
  ]);
});

test('with access to selected photos only, more photos can be added', async () => {
  const shown = async () => {
    const { items, isPartial } = await photoLibrary.getPhotos({ first: 5, assetType: 'Photos' });
    return [items.map(({ image }) => image.uri), isPartial];
  };
  expect(await shown()).toEqual([['soup'], true]);
  expect(await photoLibrary.askForMore({ assetType: 'Photos' })).toBe(true);
  expect(await shown()).toEqual([['soup', 'salad'], true]);
});

test('on an iPhone the size of a video is read only when it needs no download and no copy', async () => {
  writeFile('file:///video.mov', new Blob(['video']));
  const sizes = ['on the phone', 'in iCloud', 'slow'].map(async (id) => {
    const image = { uri: `ph://${id}`, width: 1, height: 1 };
    return (await photoLibrary.measure({ type: 'video/mp4', timestamp: 0, image })).image.fileSize;
  });
  // The text "video" has 5 bytes. The other two get no path, one because it would need a download
  // and one because it is in slow motion, so their size stays undefined.
  expect(await Promise.all(sizes)).toEqual([5, undefined, undefined]);
});
