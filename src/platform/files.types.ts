export interface FilePart {
  /** Where the file lies: a path of this module, or any address that the device can read. */
  path: string;
  type: string;
  name: string;
}

export interface Files {
  /** Where the app may keep what it can do without later; ends in "/". */
  readonly cachesDirectory: string;
  /** Copies a file, or an item of the photo library, to a path, over whatever lies there. */
  copy(from: string, to: string): Promise<void>;
  /** A file that is not there is as good as deleted. */
  remove(path: string): Promise<void>;
  /** In bytes; 0 when there is no such file. */
  size(path: string): Promise<number>;
  /** The file in the form in which a multipart form takes it. */
  filePart(part: FilePart): Promise<Blob>;
}
