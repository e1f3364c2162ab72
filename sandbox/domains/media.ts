import { fileAnswer } from '../frame/fileAnswer';
import { Refusal } from '../frame/Refusal';
import type { SandboxApp, SandboxContext } from '../frame/viewer';
import { clip } from '../media/clip';
import { drawPicture } from '../media/drawPicture';
import { measureVideo } from '../media/measureVideo';
import type { World } from '../world/World';

const cachedForADay = { 'Cache-Control': 'public, max-age=86400' };

function drawing(c: SandboxContext, motif: string, file: string, width?: string) {
  const name = file.replace(/\.\w+$/, '');
  const headers = { ...cachedForADay, 'Content-Type': 'image/svg+xml' };
  return c.body(drawPicture(motif, name, Number(width) || undefined, file.endsWith('.png')), 200, headers);
}

/** Sends a file, or the part of it that the client asks for. */
const sendFile = (c: SandboxContext, file: Blob) => fileAnswer(file, c.req.header('Range'), cachedForADay);

/** The file of an upload. The outside services refuse requests that carry the product's token. */
async function uploadedFile(c: SandboxContext, form: FormData): Promise<File> {
  if (c.req.header('Authorization')) throw new Refusal(400, 'This service takes no Authorization header');
  // The types here are React Native's, whose `FormData` has no `get`.
  const file = (form as unknown as { get(name: string): unknown }).get('file');
  if (!(file instanceof Blob) || file.size === 0) throw new Refusal(400, 'A file is missing');
  return file as File;
}

/**
 * The outside services for pictures and videos. They deliver the files that were uploaded. For all other addresses, the
 * image services deliver a drawing in the requested width, and the video service always the same clip.
 */
export function register(app: SandboxApp, { uploads, newId, clock }: World): void {
  app.post('/media/upload-image/:ticket', async (c) => {
    const file = await uploadedFile(c, (await c.req.formData()) as FormData);
    if (!uploads.tickets.delete(c.req.param('ticket'))) throw new Refusal(403, 'This address was used or never given');
    const id = newId();
    uploads.files.set(id, file);
    const variants = ['w=240', 'public'].map((variant) => `sandbox://media/delivery/uploads/${id}/${variant}`);
    return c.json({ success: true, errors: [], result: { id, filename: file.name, uploaded: clock.iso(), variants } });
  });

  app.post('/media/upload-video', async (c) => {
    const form = (await c.req.formData()) as FormData;
    const file = await uploadedFile(c, form);
    const fields = form as unknown as { get(name: string): unknown };
    if (!fields.get('upload_preset') || !fields.get('api_key'))
      throw new Refusal(401, 'The preset or the key is missing');
    const id = newId();
    uploads.files.set(id, file);
    return c.json({
      public_id: id,
      secure_url: `sandbox://media/video/upload/v1/uploads/${id}.mp4`,
      format: 'mp4',
      bytes: file.size,
      ...measureVideo(new Uint8Array(await file.arrayBuffer())),
    });
  });

  /** ".../video/upload/v1/{folder}/{name}.mp4", and a still under the same address with ".jpg". */
  app.get('/media/video/upload/:rest{.+}', async (c) => {
    const [, name = '', extension] = /([^/]+)\.(\w+)$/.exec(c.req.param('rest')) ?? [];
    const upload = uploads.files.get(name);
    if (extension !== 'jpg') return sendFile(c, upload ?? new Blob([clip.video], { type: 'video/mp4' }));
    // The sandbox cannot take a still from any video but its own clip, so it sends a drawing.
    if (upload && upload.size !== clip.video.length) return drawing(c, 'market', name);
    return sendFile(c, new Blob([clip.still], { type: 'image/jpeg' }));
  });

  /** ".../image/upload/v1/{motif}/{name}.svg", with or without "f_webp,q_auto,w_480/" before "v1". */
  app.get('/media/image/upload/:rest{.+}', (c) => {
    const parts = c.req.param('rest').split('/');
    const [motif = '', file = ''] = parts.slice(-2);
    return drawing(c, motif, file, /w_(\d+)/.exec(parts[0] ?? '')?.[1]);
  });

  /** The variant is "public", or a width such as "w=480", which `readRequest` turns into a parameter. */
  app.get('/media/delivery/:motif/:name/:variant?', (c) => {
    const upload = uploads.files.get(c.req.param('name'));
    if (upload) return sendFile(c, upload);
    return drawing(c, c.req.param('motif'), c.req.param('name'), c.req.query('w'));
  });

  app.get('/site/static/avatars/:file', (c) => drawing(c, 'avatar', c.req.param('file')));
}
