export interface FilePart {
  /** Where the file lies: a path of this module, or any address that the device can read. */
  path: string;
  type: string;
  name: string;
}

export interface Files {
  /** The folder for files that the system may delete at any time; ends in "/". */
  readonly cachesDirectory: string;
  /** Copies a file, or an item of the photo library, to a path. Overwrites an existing file. */
  copy(from: string, to: string): Promise<void>;
  /** Does nothing when there is no such file. */
  remove(path: string): Promise<void>;
  /** In bytes; 0 when there is no such file. */
  size(path: string): Promise<number>;
  /** Returns the file as a value for `FormData`. */
  filePart(part: FilePart): Promise<Blob>;
}
