/*
 * Serves a web build from a folder. file() maps a request's path to a file below the root and
 * gives undefined if there is none, so that the caller can turn to page(), which reads index.html.
 */
import { readFile } from 'node:fs/promises';
import path from 'node:path';

import { decoded } from './frame/decoded';
import { fileAnswer } from './frame/fileAnswer';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.map': 'application/json',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.gif': 'image/gif',
  '.svg': 'image/svg+xml',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.otf': 'font/otf',
  '.woff2': 'font/woff2',
  '.mp4': 'video/mp4',
  '.txt': 'text/plain; charset=utf-8',
};

async function webFile(file: string, range?: string | null): Promise<Response | undefined> {
  // Any failure to read counts as a missing file, also when the path is a folder.
  const content = await readFile(file).catch(() => undefined);
  if (!content) return undefined;
  // These files may be cached for a year; others are checked again before each use.
  const isNamedByContent = file.includes(`${path.sep}_expo${path.sep}static${path.sep}`);
  const type = types[path.extname(file)] ?? 'application/octet-stream';
  return fileAnswer(new Blob([new Uint8Array(content)], { type }), range, {
    'Cache-Control': isNamedByContent ? 'public, max-age=31536000, immutable' : 'no-cache',
  });
}

/** The files of an exported web build. Paths without a file are routes of the app, and get `page()`. */
export function webFiles(webRoot: string) {
  const root = path.resolve(webRoot);
  return {
    file(pathname: string, range: string | null): Promise<Response | undefined> {
      const file = path.join(root, path.normalize(decoded(pathname)));
      // The separator matters: with the root "/web", the path "/web2/a.js" begins with "/web" but
      // not with "/web/".
      return file.startsWith(root + path.sep) ? webFile(file, range) : Promise.resolve(undefined);
    },
    page: (): Promise<Response | undefined> => webFile(path.join(root, 'index.html')),
  };
}
