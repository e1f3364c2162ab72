import type { Sandbox } from '@sandbox/sandbox';

/** Photos as the picker leaves them in a draft after their upload. Later ones need higher ids. */
export function uploadedPhotos({ world }: Sandbox, ...tempIDs: number[]) {
  const file = {
    platform: 'ios',
    path: 'http://sandbox.test/media/delivery/bowl/a/public',
    public_id: 'a',
    type: 'image/jpeg',
  };
  const user = world.people.named('robin')._id;
  const upload = (timestamp: number) => ({ ...world.pictures.add({ ...file, user, _id: world.newId() }), timestamp });
  return {
    images: tempIDs.map((tempID) => ({ tempID, path: `file:///${tempID}`, type: 'image/jpeg' })),
    uploadedImages: Object.fromEntries(tempIDs.map((tempID) => [tempID, upload(tempID)])),
  };
}
