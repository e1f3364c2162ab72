import type { Files } from './files.types';

/** The files that the app has written, by path. They are gone when the page closes. */
const written = new Map<string, Blob>();

export const writeFile = (path: string, content: Blob): void => {
  written.set(path, content);
};

/** The paths of all files, for tests. */
export const writtenFiles = (): string[] => [...written.keys()];

export async function readFile(path: string): Promise<Blob> {
  const file = written.get(path);
  if (file) return file;
  const answer = await fetch(path);
  if (!answer.ok) throw new Error(`The file cannot be read (${answer.status})`);
  return answer.blob();
}

export const files: Files = {
  cachesDirectory: 'file:///caches/',
  async copy(from, to) {
    writeFile(to, await readFile(from));
  },
  async remove(path) {
    written.delete(path);
  },
  size: async (path) => written.get(path)?.size ?? 0,
  filePart: async ({ path, type, name }) => new File([await readFile(path)], name, { type }),
};
