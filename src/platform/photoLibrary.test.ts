import { photoLibrary } from './photoLibrary.ts';

/** Android counts every folder that holds any file as an album; the storage's top has no name. */
const mockFolders: Record<string, string | undefined> = { camera: 'Camera', top: undefined, travels: 'Travels' };

jest.mock('expo-media-library', () => ({
  MediaType: {},
  AssetField: {},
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
  getAssetsAsync: async ({ album }: { album: string }) => ({ totalCount: album.length }),
}));

test('a folder without a name hides no album', async () => {
  expect(await photoLibrary.getAlbums({ assetType: 'All' })).toEqual([
    { title: 'Camera', count: 6 },
    { title: 'Travels', count: 7 },
  ]);
});
