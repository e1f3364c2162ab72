import type { Files } from './files.types';

/** What the app has written, by path. It is gone when the page closes. */
const contents = new Map<string, Blob>();

export const writeFile = (path: string, content: Blob): void => {
  contents.set(path, content);
};

/** The paths of all files, for tests. */
export const writtenFiles = (): string[] => [...contents.keys()];

export async function readFile(path: string): Promise<Blob> {
  const file = contents.get(path);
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
    contents.delete(path);
  },
  size: async (path) => contents.get(path)?.size ?? 0,
  filePart: async ({ path, type, name }) => new File([await readFile(path)], name, { type }),
};
